namespace Dunetrekka.Game;

/// <summary>A mission is new until the player selects it or has been in it.</summary>
public sealed class MissionNotifier<TMission>(IReadOnlyDictionary<string, TMission> userMissions, string missionId) : INotifier
    where TMission : BaseUserMission
{
    const string MISSION_TO_SKIP_NEW = UserProgress.FirstMission;

    public bool HasNew => missionId != MISSION_TO_SKIP_NEW
        && userMissions.TryGetValue(missionId, out var mission) && !mission.HasProgress
        && !App.Preferences.Has(PrefsPresets.MissionVisited + missionId);
}
