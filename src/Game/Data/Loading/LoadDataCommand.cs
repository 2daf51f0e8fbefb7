namespace Dunetrekka.Game;

/// <summary>Brings texts and catalogues up to date. There are none to load yet.</summary>
public sealed class LoadDataCommand : BaseCommand
{
    protected override void ExecInternal() => NotifyComplete();
}
