namespace Dunetrekka.Game;

public sealed class DropViewsCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        UIManager.Instance.DropViews();
        NotifyComplete();
    }
}
