namespace Dunetrekka.Game;

public sealed class ToMainMenuFromMissionSelectContext(string changeMissionToID, UserActivityGameState activityState) : BaseGameModeStateContext
{
    public string ChangeMissionToID => changeMissionToID;

    public UserActivityGameState ActivityState => activityState;

    public override string DebugString() => $"To Missions: {changeMissionToID}";
}
