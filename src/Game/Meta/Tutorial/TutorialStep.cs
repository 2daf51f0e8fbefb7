namespace Dunetrekka.Game;

/// <summary>Profiles keep the numbers of what a player has seen.</summary>
public enum TutorialStep
{
    None = 0,
    SetupWheel = 1,
    StartRace = 3,
    WheelBasicUpgradeStart = 26,
    XmasRoulette2022 = 32,
}
