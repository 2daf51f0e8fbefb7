namespace Dunetrekka.Game;

/// <summary>A record of a catalogue. Records compare by their place in lists.</summary>
public interface IGameDataItem : IComparable
{
    string ID { get; set; }

    /// <summary>The version of the game that brought it; 0 for what has always been there.</summary>
    int InVersion { get; }

    /// <summary>Whether the player has seen it.</summary>
    bool IsViewed { get; }

    float SortPosition { get; set; }

    string LocalizationName { get; }

    /// <summary>The key of a few words about it.</summary>
    string LocalizationCodeAnnotation { get; }

    string LocalizationCodeFullAnnotation { get; }
}
