namespace Dunetrekka.Game;

/// <summary>The views of the world.</summary>
public enum GameCameras
{
    None = 0,
    RoverConstructor = 1,
    RoverInventory = 2,
    Race = 3,
    RaceFinish = 4,
    Pilot = 5,
    Repair = 6,
}
