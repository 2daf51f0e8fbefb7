namespace Dunetrekka.LocalCloud;

/// <summary>A part of a ready-made rover; its centre is measured in metres from the construction grid's.</summary>
sealed class PlacedPart
{
    public string Part { get; init; } = "";
    public double X { get; init; }
    public double Y { get; init; }

    /// <summary>Degrees.</summary>
    public int Turn { get; init; }

    public static List<SubclassRoverModelElement> Layout(List<PlacedPart> rover) =>
        [.. rover.Select((placed, index) => placed.Element(index + 1))];

    SubclassRoverModelElement Element(int number) => new()
    {
        ID = Part,
        name = $"{Part}_{number}",
        position = new() { x = (int)Math.Round(X * 100), y = (int)Math.Round(Y * 100) },
        rotation = Turn,
    };
}
