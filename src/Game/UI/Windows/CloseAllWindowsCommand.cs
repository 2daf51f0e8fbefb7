namespace Dunetrekka.Game;

public sealed class CloseAllWindowsCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        UIManager.Instance.CloseAllWindows();
        NotifyComplete();
    }
}
