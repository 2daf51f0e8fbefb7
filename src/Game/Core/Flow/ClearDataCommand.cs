namespace Dunetrekka.Game;

/// <summary>Empties the catalogues before they are filled anew.</summary>
public sealed class ClearDataCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        AssetLoader.ClearData();
        NotifyComplete();
    }
}
