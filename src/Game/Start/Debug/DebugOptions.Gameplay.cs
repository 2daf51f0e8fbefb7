using System.ComponentModel.DataAnnotations;

namespace Dunetrekka.Game;

partial class DebugOptions
{
    const string Gameplay = "Gameplay";

    [Display(GroupName = Gameplay)]
    public bool EndlessFuel
    {
        get => RoverBlackBox.EndlessFuel;
        set
        {
            RoverBlackBox.EndlessFuel = value;
            OnPropertyChanged(nameof(EndlessFuel));
        }
    }

    [Display(GroupName = Gameplay)]
    public bool IndestructibleRover
    {
        get => RoverPhysicsElement.IsIndestructible;
        set
        {
            RoverPhysicsElement.IsIndestructible = value;
            OnPropertyChanged(nameof(IndestructibleRover));
        }
    }

    /// <summary>Clicks destroy the rover's parts.</summary>
    [Display(GroupName = Gameplay)]
    public bool DestructionMode
    {
        get => RoverPhysicsElement.DestructionMode;
        set
        {
            RoverPhysicsElement.DestructionMode = value;
            OnPropertyChanged(nameof(DestructionMode));
        }
    }

    /// <summary>Clicks cut the rover's parts off.</summary>
    [Display(GroupName = Gameplay)]
    public bool DisconnectionMode
    {
        get => RoverPhysicsElement.DisconnectionMode;
        set
        {
            RoverPhysicsElement.DisconnectionMode = value;
            OnPropertyChanged(nameof(DisconnectionMode));
        }
    }

    /// <summary>Whether a gyroscope turns itself rather than the cockpit.</summary>
    [Display(GroupName = Gameplay)]
    public bool RotateAroundGyro
    {
        get => RoverPartGyroSpecialPhysics.RotateAroundGyro;
        set => RoverPartGyroSpecialPhysics.RotateAroundGyro = value;
    }

    /// <summary>The share of the rover's energy that is left in a race.</summary>
    [Display(GroupName = Gameplay), Range(0f, 1)]
    public float FuelTank
    {
        get => RacingRover is { } rover ? rover.RealEnergy.Value / rover.MaxEnergy.Value : 0;
        set
        {
            if (RacingRover is { } rover) rover.RealEnergy.Value = rover.MaxEnergy.Value * value;
        }
    }

    [Display(GroupName = Gameplay), Range(0.0001, 2)]
    public float TimeScale
    {
        get => App.Time.Scale;
        set => GameManager.Instance.SetTimeScale(value);
    }

    [Display(GroupName = Gameplay)]
    public bool SkipTutorial { get => TutorialManager.SkipTutorialsFromDebug; set => TutorialManager.SkipTutorialsFromDebug = value; }

    [Display(GroupName = Gameplay)]
    public void FinishCurrentMission()
    {
        if (IsRacing) GameModeManager.Instance.SetGameState(GameModeState.FINISH);
    }

    [Display(GroupName = Gameplay)]
    public void DamageRover()
    {
        const float MostDamage = 0.1f;
        if (RoverBlackBox.Instance is not { } rover) return;
        var share = App.Random.NextSingle() * MostDamage;
        foreach (var part in rover.GetRoverPhysicsModel.ToArray()) part.BringDamageToPart(share * part.MaxHealth);
    }

    [Display(GroupName = Gameplay)]
    public void PlayWheelBasicTutorial() => Replay(TutorialStep.WheelBasicUpgradeStart, ignoreWindowCheck: false);

    [Display(GroupName = Gameplay)]
    public void PlayXmasRoulette2022Tutorial() => Replay(TutorialStep.XmasRoulette2022, ignoreWindowCheck: true);

    static bool IsRacing => GameModeManager.Instance.State == GameModeState.GAME_RUNING;

    static RoverBlackBox? RacingRover => IsRacing ? RoverBlackBox.Instance : null;

    static void Replay(TutorialStep step, bool ignoreWindowCheck)
    {
        if (Progress != null) TutorialManager.Instance.Step(step, ignoreWindowCheck: ignoreWindowCheck, ignoreReplayCheck: true);
    }
}
