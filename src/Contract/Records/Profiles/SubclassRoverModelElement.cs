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
