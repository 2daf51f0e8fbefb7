namespace Dunetrekka.Game;

/// <summary>A mission is new until the player selects it or has been in it.</summary>
public sealed class MissionNotifier<TMission>(IReadOnlyDictionary<string, TMission> userMissions, string missionId) : INotifier
    where TMission : BaseUserMission
{
    /// <summary>The game begins with it.</summary>
    const string MISSION_TO_SKIP_NEW = "l1_m1";

    public bool HasNew => missionId != MISSION_TO_SKIP_NEW
        && userMissions.TryGetValue(missionId, out var mission) && !mission.HasProgress
        && !App.Preferences.Has(PrefsPresets.MissionVisited + missionId);
}
