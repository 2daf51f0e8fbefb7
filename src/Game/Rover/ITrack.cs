namespace Dunetrekka.Game;

/// <summary>What a rover has to know of the track that it drives on.</summary>
public interface ITrack
{
    private static readonly PerRun<ITrack?> current = new((ITrack?)null);

    /// <summary>The one that is up.</summary>
    static ITrack? Current { get => current.Value; set => current.Value = value; }

    BiomeType Biome { get; }

    /// <summary>The race buttons work only while racing.</summary>
    TrackMode CurrentTrackMode { get; }

    /// <summary>Seconds that the track's mission gives a bomb, if it says so.</summary>
    int? BombTimer { get; }
}

public enum TrackMode
{
    None = 0,
    Start = 1,
    Racing = 2,
    End = 3,
}
