namespace Dunetrekka.Game;

/// <summary>Signs the player in and takes over the progress. There is none yet.</summary>
public sealed class LoadProgressCommand : BaseCommand
{
    protected override void ExecInternal() => NotifyComplete();
}
