namespace Dunetrekka.Contract;

/// <summary>A part that the player owns.</summary>
public sealed class SubclassPartInfo
{
    public required string ID;
    public int level;

    /// <summary>How many of it may stand on a rover.</summary>
    public int count;

    /// <summary>Whether the part's extra property is unlocked.</summary>
    public bool extra;
}

/// <summary>The cards held of a part.</summary>
public sealed class SubclassCardInfo
{
    public required string ID;
    public int count;
}
