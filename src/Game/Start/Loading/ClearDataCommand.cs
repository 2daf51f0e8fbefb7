namespace Dunetrekka.Game;

/// <summary>Empties the catalogues. Fill them within the same frame: a rover in the menu reads them while another language is loaded.</summary>
public sealed class ClearDataCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        AssetLoader.ClearData();
        NotifyComplete();
    }
}
