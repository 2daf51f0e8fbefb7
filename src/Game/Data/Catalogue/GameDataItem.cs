using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>A record whose texts are named after its kind and its id.</summary>
/// <param name="textKeys">What the keys of its texts begin with.</param>
public abstract class GameDataItem(string textKeys = "ITEM") : IGameDataItem
{
    public virtual string ID { get; set; } = "";

    public int InVersion { get; set; }

    public bool IsViewed { get; set; }

    public float SortPosition { get; set; }

    public virtual string LocalizationName => $"{textKeys}_NAME_{TextID}";

    public string LocalizationCodeAnnotation => $"{textKeys}_SHORT_DESCR_{TextID}";

    public string LocalizationCodeFullAnnotation => $"{textKeys}_LONG_DESCR_{TextID}";

    /// <summary>What the keys of its texts end with.</summary>
    protected virtual string TextID => ID;

    public int CompareTo(object? other) => other is IGameDataItem item ? SortPosition.CompareTo(item.SortPosition) : 1;
}

/// <summary>A record that ships with the game. Its members marked as JSON properties are read from the content.</summary>
[JsonObject(MemberSerialization.OptIn, MissingMemberHandling = MissingMemberHandling.Error)]
public abstract class GameAssetDataItem(string textKeys = "ITEM") : GameDataItem(textKeys);
