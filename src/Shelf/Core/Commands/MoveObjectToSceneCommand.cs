namespace Dunetrekka.Game;

public sealed class MoveObjectToSceneCommand(SceneObject obj, string name) : BaseCommand
{
    protected override void ExecInternal()
    {
        if (App.Scenes.Find(name) is { } scene) obj.MoveTo(scene);
        NotifyComplete();
    }
}
