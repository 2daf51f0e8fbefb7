namespace Dunetrekka.Game;

/// <summary>Who comes before or after all that has no order of its own, in a frame and when the program quits.</summary>
static class UpdateOrder
{
    public const int
        GameModeManager = -50,
        TimeManager = -40,
        MainThreadQueue = -30,
        CoreToolkitLerpManager = -20,
        RoverControlButton = -15,
        MainButton = -12,
        UIManager = -10,
        LocalServices = 100;
}
