namespace Dunetrekka.Game;

/// <summary>Profiles keep the numbers of what a player has seen.</summary>
public enum TutorialStep
{
    WheelBasicUpgradeStart = 26,
    XmasRoulette2022 = 32,
}
