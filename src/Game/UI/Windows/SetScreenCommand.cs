namespace Dunetrekka.Game;

public sealed class SetScreenCommand(UiScreens targetScreen) : BaseCommand
{
    protected override void ExecInternal()
    {
        UIManager.Instance.SetScreen(targetScreen);
        NotifyComplete();
    }
}
