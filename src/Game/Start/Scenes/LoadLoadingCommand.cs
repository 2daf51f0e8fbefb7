namespace Dunetrekka.Game;

/// <summary>Clears away every scene but the root, behind the loading scene.</summary>
public sealed class LoadLoadingCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        var queue = new QueueCommand(new AsyncLoadSceneCommand(SceneNames.Loading));
        foreach (var scene in App.Scenes.Loaded)
            if (scene.Name is not (SceneNames.Root or SceneNames.Loading)) queue.Add(new UnloadSceneCommand(scene.Name));
        // Covers that go as soon as they have come would flicker. The first one is on for long enough.
        if (!GameManager.Instance.FirstLaunchInSession) queue.Add(new DelayCommand(0.5f));
        queue.AddCompleteHandler(_ => NotifyComplete());
        queue.Execute();
    }
}
