namespace Dunetrekka.Game;

/// <summary>A daily task.</summary>
public sealed class AgendaDataItem() : GameDataItem("AGENDA")
{
    public required TaskTypes TaskType { get; init; }
    public required CompositeResource Reward { get; init; }

    /// <summary>The mission to drive.</summary>
    public required string MissionId { get; init; }

    /// <summary>The seconds to finish in, when time matters.</summary>
    public required int Timer { get; init; }

    public required int Medals { get; init; }
}
