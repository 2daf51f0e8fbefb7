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
        var queue = new QueueCommand(load, new SetActiveSceneCommand(SceneNames.Uber), new UnloadSceneCommand(SceneNames.Loading));
        if (!GameManager.Instance.FirstLaunchInSession) queue.Add(new DelayCommand(0.5f));
        queue.AddCompleteHandler(_ => NotifyComplete());
        queue.Execute();
    }

    static void ShowProgress(float progress)
    {
        var screen = GameManager.Instance.LoadingScreen;
        screen.SetLoadingProgress(Math.Min(progress / PreparedProgress, 1));
        screen.SetLoadingText("Loading game scene");
    }
}
