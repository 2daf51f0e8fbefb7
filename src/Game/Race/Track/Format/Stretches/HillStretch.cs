namespace Dunetrekka.Game;

/// <summary>A hill, or several alike in a row.</summary>
public sealed class HillStretch : Stretch
{
    /// <summary>The length of each hill.</summary>
    public required float Length { get; init; }

    /// <summary>The height of each hill; below 0 it is a dip.</summary>
    public required float Height { get; init; }

    /// <summary>How far in the top lies; in the middle when left out.</summary>
    public float? Crest { get; init; }

    /// <summary>How much higher each hill ends than it began.</summary>
    public float Rise { get; init; }

    public int Count { get; init; } = 1;

    public override void Shape(TrackLine line)
    {
        var up = Crest ?? Length / 2;
        TrackMistake.Unless(Count > 0, "it needs a count of 1 or more");
        TrackMistake.Unless(up > 0 && up < Length, "its crest must lie within its length");
        for (var i = 0; i < Count; i++)
        {
            line.Slope(up, Height);
            line.Slope(Length - up, Rise - Height);
        }
    }
}
