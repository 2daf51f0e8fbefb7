using R3;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

// Boost, nitro and the repair kit.
partial class RaceScreen
{
    const float SecondsPerRepairPoint = 0.05f, SlideSeconds = 0.2f;

    bool isNitroFired;
    int shownRepairPoints;
    Tween? repairCount, slide;

    void ResetGadgets()
    {
        isNitroFired = nitroButton.Object.Active = false;
        nitroButton.SwitchButtonToMain(false);
        repairKitButton.Object.Active = Rover.IsRepairAvailable;
        repairKitSlider.MaxValue = Rover.MaxRepairPoints;
        Slide(isRepairing: false).Complete();
    }

    void ListenToGadgets()
    {
        Listen(Rover.GuiRoverControllers, needed => boost.Object.Active = needed.HasFlag(GUI_ROVER_CONTROLLERS.Boost));
        Listen(nitroButton.Clicks, FireNitro);
        Listen(repairKitButton.Clicks, AskForRepairs);
        Listen(driveOnButton.Clicks, RepairWindow.DriveOn);
        Game.OnGameStateChangeAction += FollowState;
        Disposable.Create(() => Game.OnGameStateChangeAction -= FollowState).AddTo(WindowActiveSubscriber);
    }

    void UpdateGadgets()
    {
        repairKitButton.Interactable = Game.State == REPAIRING
            || Game.State == GAME_RUNING && Rover.IsRepairAvailable
            && MathF.Abs(Rover.RealSpeedGlobal.Value) < PhysicPresets.REPAIR_KIT_VALID_SPEED;
        if (RaceKeys.WentDown(RaceKeys.Repair) && repairKitButton is { IsRunning: true, Interactable: true }) ToggleRepairs();
        if (RaceKeys.WentDown(RaceKeys.Nitro)) FireNitro();
        if (Game.State is WAITING_RUN or GAME_RUNING) ShowNitro();
    }

    void FireNitro()
    {
        if (isNitroFired || Game.State != GAME_RUNING) return;
        foreach (var bottle in Rover.AvailablesNitro) bottle.ActivateNitro();
    }

    /// <summary>The button waits while a bottle can fire, and then stays for as long as one boosts.</summary>
    void ShowNitro()
    {
        var isReady = false;
        var secondsLeft = float.PositiveInfinity;
        for (var i = 0; i < Rover.Nitros.Count; i++)
        {
            var bottle = Rover.Nitros[i];
            isReady |= bottle.IsAvailable;
            if (bottle.IsBoosting) secondsLeft = MathF.Min(secondsLeft, bottle.Timer.CurrentValue);
        }
        var isBoosting = float.IsFinite(secondsLeft);
        if (isBoosting && !isNitroFired) nitroButton.SwitchButtonToMain(isNitroFired = true);
        nitroButton.Object.Active = isNitroFired ? isBoosting : isReady;
        nitroButton.FilledImage.FillAmount = MathF.Min(secondsLeft / PhysicPresets.NITRO_DURATION, 1);
    }

    void ToggleRepairs()
    {
        if (Game.State == REPAIRING) RepairWindow.DriveOn();
        else AskForRepairs();
    }

    void AskForRepairs()
    {
        if (!Rover.IsRepairAvailable) App.Log.Info("RaceScreen._uiButtonRepair: RoverBlackBox hasn't repair kit part");
        else Listen(Observable.NextFrame(), () => Game.SetGameState(REPAIRING));
    }

    void CountRepairPoints(int points)
    {
        repairCount?.Kill();
        repairCount = Tween.Count(shownRepairPoints, points, Math.Abs(shownRepairPoints - points) * SecondsPerRepairPoint, ShowRepairPoints)
            .Eased(Ease.Linear).InRealTime().BoundTo(this);
    }

    void ShowRepairPoints(int points)
    {
        repairKitSlider.Value = shownRepairPoints = points;
        foreach (var label in repairKitPower) label.Text = points.ToString();
    }

    void FollowState(GameModeState state, BaseGameModeStateContext? context)
    {
        // With the time, a flash or a shake would stand still too.
        if (state == REPAIRING) Calm();
        Slide(state == REPAIRING);
    }

    Tween Slide(bool isRepairing)
    {
        var (leaving, coming) = isRepairing ? (hideOnRepairKitGroup, showOnRepairKitGroup) : (showOnRepairKitGroup, hideOnRepairKitGroup);
        slide?.Kill();
        return slide = new Sequence()
            .Append(leaving.TweenAnchoredY(-leaving.Height, SlideSeconds)).Append(coming.TweenAnchoredY(0, SlideSeconds)).InRealTime();
    }
}
