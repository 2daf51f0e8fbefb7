namespace Dunetrekka.Game;

/// <summary>Prepares reminders. There are none yet.</summary>
public sealed class InitNotificationsCommand : BaseCommand
{
    protected override void ExecInternal() => NotifyComplete();
}
