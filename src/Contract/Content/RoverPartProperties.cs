namespace Dunetrekka.Contract;

public enum RoverPartProperties
{
    Mass = 1,
    Health = 2,
    Power = 3,
    Consumption = 4,
    MaxSpeed = 5,
    Friction = 6,
    Capacity = 7,
    Amount = 8,
    Timer = 9,
    ToolbarComponent = 10,
}
