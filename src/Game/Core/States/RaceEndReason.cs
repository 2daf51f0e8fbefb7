namespace Dunetrekka.Game;

public enum RaceEndReason
{
    Finish = 0,
    PilotDown = 1,
    FuelEmpty = 2,
    CriticalAltitudeUp = 3,
    CriticalAltitudeDown = 4,
    MissingCargoOrPackage = 5,
    RestartWithoutConstructor = 6,
    PilotGaveUp = 7,
}
