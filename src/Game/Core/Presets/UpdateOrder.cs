namespace Dunetrekka.Game;

/// <summary>What must happen first in a frame, before everything that has no order of its own.</summary>
static class UpdateOrder
{
    public const int
        GameModeManager = -50,
        TimeManager = -40,
        MainThreadQueue = -30,
        CoreToolkitLerpManager = -20,
        RoverControlButton = -15,
        MainButton = -12,
        UIManager = -10;
}
