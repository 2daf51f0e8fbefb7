namespace Dunetrekka.Game;

/// <summary>Unloads a scene; done at once when there is none of that name.</summary>
public sealed class UnloadSceneCommand(string sceneName) : BaseCommand
{
    protected override void ExecInternal()
    {
        if (App.Scenes.Find(sceneName) is { } scene) CoreToolkitCommandMB.Instance.StartRoutine(Unload(scene));
        else NotifyComplete();
    }

    IEnumerator<Wait> Unload(Scene scene)
    {
        var unload = App.Scenes.UnloadAsync(scene);
        while (!unload.IsDone) yield return Wait.NextFrame;
        NotifyComplete();
    }
}
