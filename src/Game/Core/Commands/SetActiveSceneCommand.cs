namespace Dunetrekka.Game;

/// <summary>Makes new objects appear in the named scene from now on.</summary>
public sealed class SetActiveSceneCommand(string scene) : BaseCommand
{
    protected override void ExecInternal()
    {
        if (App.Scenes.Find(scene) is { } found) App.Scenes.Active = found;
        NotifyComplete();
    }
}
