namespace Dunetrekka.Game;

/// <summary>A slot with a daily task.</summary>
public sealed record Agenda
{
    /// <summary>Tells this task from the next one in the same slot: the task's id, a colon, a stamp.</summary>
    public required string TimestampedID { get; init; }

    public required AgendaDataItem DataItem { get; init; }

    public required bool Completed { get; init; }

    /// <summary>Whether its reward was taken.</summary>
    public required bool Claimed { get; init; }

    /// <summary>Whether there is room for its medals: on a full road the gift comes first.</summary>
    public required bool CanClaimByMaxMedals { get; init; }

    /// <summary>When the slot gets its next task.</summary>
    public required DateTime TimeUntilUpdate { get; init; }
}
