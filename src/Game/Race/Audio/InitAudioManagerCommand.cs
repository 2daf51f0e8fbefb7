namespace Dunetrekka.Game;

/// <summary>Prepares music and sounds. There are none yet.</summary>
public sealed class InitAudioManagerCommand : BaseCommand
{
    protected override void ExecInternal() => NotifyComplete();
}
