namespace Dunetrekka.Game;

public sealed class CloseAllWindowsCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        UIManager.Instance.CloseAllWindows();
        NotifyComplete();
    }
}

public sealed class DropViewsCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        UIManager.Instance.DropViews();
        NotifyComplete();
    }
}

public sealed class SetScreenCommand(UiScreens targetScreen) : BaseCommand
{
    protected override void ExecInternal()
    {
        UIManager.Instance.SetScreen(targetScreen);
        NotifyComplete();
    }
}
