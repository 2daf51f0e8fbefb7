namespace Dunetrekka.Game;

/// <summary>The buttons of a race.</summary>
[Flags]
public enum GUI_ROVER_CONTROLLERS
{
    None = 0,
    Gas = 2,
    Brake = 4,
    Boost = 8,
    Repair = 16,
    Nitro = 32,
    BombTimer = 64,
}
