namespace Dunetrekka.Game;

/// <summary>How loud the channels are beside each other.</summary>
public enum SnapshotTypes
{
    Default = 0,
    Pause = 1,
    RaceStatsScreen = 2,
}
