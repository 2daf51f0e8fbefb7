namespace Dunetrekka.Game;

/// <summary>Tells the outside services what the player does. No such service is connected yet.</summary>
public static class AnalyticsManager
{
    public static void TrackOpenWindow(string windowID) { }

    public static void TrackStartMission(string missionID, int coins, int crystals) { }

    public static void TrackEndMission(string missionID, RaceEndReason reason, float distance, int coins, int crystals) { }

    public static void TrackRebuildRover(string missionID, int dragCount, int rotateCount) { }

    /// <param name="toLevel">Counted from 1.</param>
    public static void TrackUpgradePart(string roverPartID, int toLevel, int coins, int crystals) { }
}
