namespace Dunetrekka.Game;

/// <summary>Puts the scene of menu and race in the place of the loading scene.</summary>
public sealed class LoadUberSceneCommand : BaseCommand
{
    /// <summary>The engine reports no more until a scene stands.</summary>
    const float PreparedProgress = 0.9f;

    protected override void ExecInternal()
    {
        var load = new AsyncLoadSceneCommand(SceneNames.Uber);
        load.OnProgressChange += ShowProgress;
        var activate = new SetActiveSceneCommand(SceneNames.Uber);
        activate.AddCompleteHandler(_ => Rehearse());
        var queue = new QueueCommand(load, activate, new UnloadSceneCommand(SceneNames.Loading), new DelayCommand(0.5f));
        queue.AddCompleteHandler(_ => NotifyComplete());
        queue.Execute();
    }

    /// <summary>Uses the delay for what would stop the picture later: the largest views, the first stain, lamp and loose part.</summary>
    static async void Rehearse()
    {
        // Left to the next load, so that the start is no longer.
        if (GameManager.Instance.FirstLaunchInSession && !App.Work.HasSpareCores) return;
        await Rehearsal.Of(() => ((ShopWindow)UIManager.Instance.GetWindowByType(UiWindows.Shop)!).Prepare());
        await Rehearsal.Of(() => ((StarRoadWindow)UIManager.Instance.GetWindowByType(UiWindows.StarRoad)!).UpdateStarRoad());
        await Rehearsal.Of(() =>
        {
            foreach (var label in UIManager.Instance.RaceScreenController.Object.GetAllBelow<Label>(includeInactive: true)) _ = label.PreferredWidth;
        });
        await Rehearsal.Of(DirtShader.Make());
        await Rehearsal.OfLights();
        var parts = RoverConstructor.Materials;
        foreach (var look in new[] { parts.RoverDisconnectedPart, parts.RoverConstructorPart, parts.RoverHologramPart }) await Rehearsal.Of(look);
    }

    static void ShowProgress(float progress)
    {
        var screen = GameManager.Instance.LoadingScreen;
        screen.SetLoadingProgress(Math.Min(progress / PreparedProgress, 1));
        screen.SetLoadingText("Loading game scene");
    }
}
