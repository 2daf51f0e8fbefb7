namespace Dunetrekka.Game;

/// <summary>What the handler of a new state should know.</summary>
public abstract class BaseGameModeStateContext
{
    public abstract string DebugString();
}
