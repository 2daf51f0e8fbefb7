namespace Dunetrekka.Contract;

/// <summary>What a daily task asks for.</summary>
public enum TaskTypes
{
    EnterGame = 0,
    CompleteMission = 1,
    FullHealth = 2,
    TimeMission = 3,
    TestDrive = 4,
}
