namespace Dunetrekka.Game;

public sealed class InitNotificationsCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        NotificationManager.Instance.Init();
        NotifyComplete();
    }
}
