namespace Dunetrekka.Game;

/// <summary>Applies the player's choice of music and sounds. There is none yet.</summary>
public sealed class InitAudioManagerCommand : BaseCommand
{
    protected override void ExecInternal() => NotifyComplete();
}
