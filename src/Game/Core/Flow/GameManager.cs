using R3;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>The root of the game: lets the player in, loads the menu, and sets the pace of time.</summary>
public sealed class GameManager : MBSingletonDD<GameManager>
{
    static readonly PerRun<ReactiveProperty<bool>> isApplicationPause = new(() => new(false));
    static readonly PerRun<bool> toShowRateMe = new(false);

    /// <summary>Whether the program is out of sight.</summary>
    public static ReactiveProperty<bool> IsApplicationPause => isApplicationPause.Value;

    /// <summary>Whether the next menu may ask for a rating.</summary>
    public static bool ToShowRateMe
    {
        get => toShowRateMe.Value;
        set => toShowRateMe.Value = value;
    }

    public Camera MainCamera { get; set; } = null!;

    public FaderController FaderController { get; set; } = null!;

    public LoadingScreen LoadingScreen { get; set; } = null!;

    /// <summary>Until the menu was loaded for the first time in this run.</summary>
    public bool FirstLaunchInSession { get; private set; } = true;

    /// <summary>Begins again at the consent gate, with nothing loaded.</summary>
    public void ReloadGame() { }

    /// <summary>Slows the game or stops it at 0; the world keeps taking fifty steps a real second.</summary>
    public void SetTimeScale(float newTimeScale) => App.Time.Scale = newTimeScale;

    public void SetPause(bool isPaused) => SetTimeScale(isPaused ? 0 : 1);

    protected override void OnApplicationPause(bool paused)
    {
        SetPauseState(paused);
        IsApplicationPause.Value = paused;
    }

    protected override void OnApplicationFocus(bool focused) => SetPauseState(!focused);

    void SetPauseState(bool isPause)
    {
        var game = GameModeManager.Instance;
        if (isPause && game.State == GAME_RUNING) game.SetGameState(PAUSE);
    }
}
