namespace Dunetrekka.Game;

public sealed class RaceData : IRaceData
{
    public GameModeId ID { get; set; }

    public int CoinsCollected { get; set; }

    public int BoxCollected { get; set; }

    public int SpaceFuelCollected { get; set; }

    public DateTime StartTime { get; set; }

    public TimeSpan RaceTime { get; set; }

    /// <summary>Not a number until it was measured, like the altitude.</summary>
    public float MaxMileage { get; set; } = float.NaN;

    public float MaxAltitude { get; set; } = float.NaN;
}

/// <summary>The summary of a race.</summary>
public interface IRaceData;
