namespace Dunetrekka.Game;

/// <summary>Frees what the scenes before have left.</summary>
public sealed class UnloadUnusedCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        App.Assets.UnloadUnused();
        NotifyComplete();
    }
}
