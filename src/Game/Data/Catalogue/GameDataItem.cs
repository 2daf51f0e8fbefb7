namespace Dunetrekka.Game;

/// <summary>A record of a catalogue. Records compare by their place in lists.</summary>
/// <param name="textKeys">What the keys of its texts begin with.</param>
public abstract class GameDataItem(string textKeys = "ITEM") : IComparable
{
    public virtual string ID { get; set; } = "";

    /// <summary>The version of the game that brought it; 0 for what has always been there.</summary>
    public int InVersion { get; set; }

    /// <summary>Whether the player has seen it.</summary>
    public bool IsViewed { get; set; }

    public float SortPosition { get; set; }

    public virtual string LocalizationName => $"{textKeys}_NAME_{TextID}";

    /// <summary>The key of a few words about it.</summary>
    public string LocalizationCodeAnnotation => $"{textKeys}_SHORT_DESCR_{TextID}";

    public string LocalizationCodeFullAnnotation => $"{textKeys}_LONG_DESCR_{TextID}";

    /// <summary>What the keys of its texts end with.</summary>
    protected virtual string TextID => ID;

    public int CompareTo(object? other) => other is GameDataItem item ? SortPosition.CompareTo(item.SortPosition) : 1;
}
