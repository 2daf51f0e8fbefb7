namespace Dunetrekka.Game;

/// <summary>Ends what belongs to the scene. Comes before the windows are closed, which would let the waiting ones open.</summary>
public sealed class RenewSceneCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        LoadScope.RenewScene();
        NotifyComplete();
    }
}
