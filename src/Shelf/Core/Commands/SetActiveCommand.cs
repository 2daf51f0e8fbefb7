namespace Dunetrekka.Game;

public sealed class SetActiveCommand(SceneObject targetObject, bool targetStatus) : BaseCommand
{
    protected override void ExecInternal()
    {
        targetObject.Active = targetStatus;
        NotifyComplete();
    }
}
