namespace Dunetrekka.Game;

public sealed class ToMainMenuFromPlanetSelectStateContext(bool isLevelChange, InGameEvents inGameEvent) : BaseGameModeStateContext
{
    public bool IsLevelChange => isLevelChange;

    public InGameEvents InGameEvent => inGameEvent;

    public override string DebugString() => $"IsLevelChange: {isLevelChange}, InGameEvent: {inGameEvent}";
}
