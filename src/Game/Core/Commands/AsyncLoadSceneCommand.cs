namespace Dunetrekka.Game;

/// <summary>Loads a scene beside those that are there.</summary>
public sealed class AsyncLoadSceneCommand(string sceneName) : BaseCommand
{
    /// <summary>Raised in each frame until the scene stands, with the engine's progress: at most 0.9.</summary>
    public event Action<float>? OnProgressChange;

    protected override void ExecInternal() => CoreToolkitCommandMB.Instance.StartRoutine(Load());

    IEnumerator<Wait> Load()
    {
        var load = App.Scenes.LoadAsync(sceneName);
        while (!load.IsDone)
        {
            OnProgressChange?.Invoke(load.Progress);
            yield return Wait.NextFrame;
        }
        NotifyComplete();
    }
}
