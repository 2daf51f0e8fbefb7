namespace Dunetrekka.Game;

public sealed class FailStateContext(RaceEndReason reason, bool fromRejectedCheckpoint = false) : BaseGameModeStateContext
{
    public RaceEndReason Reason => reason;

    /// <summary>The player has heard of the failure already, and didn't want to go on from a checkpoint.</summary>
    public bool FromRejectedCheckpoint => fromRejectedCheckpoint;

    public override string DebugString() => $"Reason: {reason}";
}
