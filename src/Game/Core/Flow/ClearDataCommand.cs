namespace Dunetrekka.Game;

/// <summary>Empties the catalogues before they are filled anew. There are none yet.</summary>
public sealed class ClearDataCommand : BaseCommand
{
    protected override void ExecInternal() => NotifyComplete();
}
