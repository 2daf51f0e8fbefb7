namespace Dunetrekka.Game;

/// <summary>A recorded run. Places are hundredths of a metre; the members are stored in this order.</summary>
public sealed class ReplayStream
{
    /// <summary>The design that ran.</summary>
    public List<SubclassRoverModelElement> Rover { get; set; } = [];

    /// <summary>Milliseconds between two records.</summary>
    public int FixedDeltaTime { get; set; }

    /// <summary>The id of the mission.</summary>
    public string Location { get; set; } = "";

    public long Seed { get; set; }

    /// <summary>The records of all items.</summary>
    public string Stream { get; set; } = "";

    /// <summary>Where the run began.</summary>
    public int PosX { get; set; }

    public int PosY { get; set; }

    public Dictionary<SkinPartClothes, string> PilotSkin { get; set; } = [];

    public List<Checkpoint> Checkpoints { get; set; } = [];
}
