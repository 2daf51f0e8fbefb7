namespace Dunetrekka.Game;

/// <summary>Whether the rover in the garage may race, or why not.</summary>
public enum PlayAvailableStatus
{
    Available = 0,
    IsRotated = 1,
    MissingCargo = 2,
    MissingPackage = 3,
    MissingBattery = 4,
    IsOutAnimation = 5,
}
