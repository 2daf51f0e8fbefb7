namespace Dunetrekka.Game;

public sealed class FailStateContext(RaceEndReason reason, bool fromRejectedCheckpoint = false) : BaseGameModeStateContext
{
    public RaceEndReason Reason => reason;

    public bool FromRejectedCheckpoint => fromRejectedCheckpoint;

    public override string DebugString() => $"Reason: {reason}";
}
