namespace Dunetrekka.Game;

/// <summary>Tells the analytics that a session has begun. There are none yet.</summary>
public sealed class SendSessionsAnalyticsEventCommand : BaseCommand
{
    protected override void ExecInternal() => NotifyComplete();
}
