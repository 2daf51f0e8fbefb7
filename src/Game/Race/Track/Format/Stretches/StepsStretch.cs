namespace Dunetrekka.Game;

/// <summary>Stairs, or a single ledge: each step is a face and then a tread.</summary>
public sealed class StepsStretch : Stretch
{
    /// <summary>The length of each step.</summary>
    public required float Length { get; init; }

    /// <summary>The height of each step; below 0 they lead down.</summary>
    public required float Rise { get; init; }

    /// <summary>How much of the length the face takes; 0 is upright.</summary>
    public float Face { get; init; }

    public int Count { get; init; } = 1;

    public override void Shape(TrackLine line)
    {
        TrackMistake.Unless(Count > 0, "it needs a count of 1 or more");
        TrackMistake.Unless(Face <= Length, "its face must lie within its length");
        for (var i = 0; i < Count; i++)
        {
            line.Straight(Face, Rise);
            if (Face < Length) line.Straight(Length - Face);
        }
    }
}
