using System.Numerics;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.RaceRunner;

/// <summary>
/// A race without anything around it: a rover at the start of some ground. The first press of a race button begins it, the finish
/// or a failure ends it.
/// </summary>
/// <param name="start">Where the middle of the construction grid stands. Its floor lies on the ground.</param>
public sealed class TestDrive(IReadOnlyList<RoverDataModelElement> design, float finish, float start = 5) : Component, IUpdate
{
    public const Key NitroKey = Key.N;

    public RoverBlackBox Rover { get; private set; } = null!;

    public RaceEndReason? End { get; private set; }

    /// <summary>Puts the rover back to the start.</summary>
    public void Restart()
    {
        Workshop.Stock();
        End = null;
        RoverBuilder.Instance.Object.Position = new(start, 2.5f);
        Rover = RoverBuilder.Instance.BuildRealRover(design);
        TrackController.Instance.SetTrackMode(TrackMode.Start);
        // These states belong to no game mode, so that nobody but this drive acts on them.
        foreach (var state in new[] { IN_GAME_SCENE, WAITING_RUN }) GameModeManager.Instance.SetGameState(state);
    }

    public void Update()
    {
        var buttons = TouchInput.Instance;
        var isPressed = buttons.UiButtonThrottle!.IsPressed || buttons.UiButtonBrake!.IsPressed || buttons.UiButtonBoost!.IsPressed;
        if (GameModeManager.Instance.State == WAITING_RUN && isPressed)
        {
            GameModeManager.Instance.SetGameState(RUN_GAME);
            GameModeManager.Instance.SetGameState(GAME_RUNING);
            TrackController.Instance.SetTrackMode(TrackMode.Racing);
            Rover.StartBombTimerIfExists();
        }
        if (App.Input.WentDown(NitroKey))
            foreach (var nitro in Rover.AvailablesNitro) nitro.ActivateNitro();
        if (GameModeManager.Instance.State == GAME_RUNING && Rover.RealMileage.Value > finish) GameModeManager.Instance.SetGameState(FINISH);
    }

    protected override void OnCreated()
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        GameModeManager.Instance.OnGameStateChangeAction += FollowState;
        var buttons = TouchInput.Instance;
        buttons.UiButtonThrottle ??= Object.Add(new RoverControlButton(null, Key.Right, Key.D));
        buttons.UiButtonBrake ??= Object.Add(new RoverControlButton(null, Key.Left, Key.A));
        buttons.UiButtonBoost ??= Object.Add(new RoverControlButton(null, Key.Space));
        Restart();
    }

    protected override void OnDestroyed() => GameModeManager.Instance?.OnGameStateChangeAction -= FollowState;

    void FollowState(GameModeState state, BaseGameModeStateContext? context)
    {
        if (state is not (FAIL or FINISH)) return;
        TrackController.Instance.SetTrackMode(TrackMode.End);
        End = (context as FailStateContext)?.Reason ?? RaceEndReason.Finish;
        if (state == FAIL) return;
        Rover.SetAutopilotMode(RoverAutopilotMode.OnFinishBraking);
        Rover.RepairAllEvenly();
        Rover.StopBombTimerIfExists();
    }
}
