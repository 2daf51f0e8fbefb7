namespace Dunetrekka.Contract;

public enum RoverPartCategories
{
    None = 0,
    Wheel = 1,
    Engine = 2,
    Battery = 3,
    Turbine = 4,
    Frame = 5,
    Exhaust = 6,
    Gyroscope = 7,
    Cockpit = 1000,
    CargoBox = 2000,
    Package = 3000,
}
