namespace Dunetrekka.Game;

/// <summary>Asks for what the shop offers. There is no shop yet.</summary>
public sealed class LoadShopConfigCommand : BaseCommand
{
    protected override void ExecInternal() => NotifyComplete();
}
