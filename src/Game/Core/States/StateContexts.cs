namespace Dunetrekka.Game;

/// <summary>What the handler of a new state should know.</summary>
public abstract class BaseGameModeStateContext
{
    public abstract string DebugString();
}

public sealed class FailStateContext(RaceEndReason reason, bool fromRejectedCheckpoint = false) : BaseGameModeStateContext
{
    public RaceEndReason Reason => reason;

    /// <summary>The player has heard of the failure already, and didn't want to go on from a checkpoint.</summary>
    public bool FromRejectedCheckpoint => fromRejectedCheckpoint;

    public override string DebugString() => $"Reason: {reason}";
}

public sealed class ToMainMenuFromMissionSelectContext(string changeMissionToID, UserActivityGameState activityState) : BaseGameModeStateContext
{
    public string ChangeMissionToID => changeMissionToID;

    public UserActivityGameState ActivityState => activityState;

    public override string DebugString() => $"To Missions: {changeMissionToID}";
}

public sealed class ToMainMenuFromPlanetSelectStateContext(bool isLevelChange, InGameEvents inGameEvent) : BaseGameModeStateContext
{
    public bool IsLevelChange => isLevelChange;

    public InGameEvents InGameEvent => inGameEvent;

    public override string DebugString() => $"IsLevelChange: {isLevelChange}, InGameEvent: {inGameEvent}";
}
