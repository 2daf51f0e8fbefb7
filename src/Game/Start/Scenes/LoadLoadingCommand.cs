namespace Dunetrekka.Game;

/// <summary>Clears away every scene but the root, behind the loading scene.</summary>
public sealed class LoadLoadingCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        var queue = new QueueCommand(new AsyncLoadSceneCommand(GameScenes.Loading));
        foreach (var scene in App.Scenes.Loaded)
            if (scene.Name is not (GameScenes.Root or GameScenes.Loading)) queue.Add(new UnloadSceneCommand(scene.Name));
        queue.Add(new DelayCommand(0.5f));
        queue.AddCompleteHandler(_ => NotifyComplete());
        queue.Execute();
    }
}
