namespace Dunetrekka.Contract;

/// <summary>A part placed on a rover.</summary>
public sealed class SubclassRoverModelElement
{
    public required string ID;
    public required string name;
    public required SubclassPosition position;

    /// <summary>Whole degrees.</summary>
    public int rotation;
}

/// <summary>A place in hundredths of a unit.</summary>
public sealed class SubclassPosition
{
    public int x;
    public int y;
}
