namespace Dunetrekka.Game;

/// <summary>How a rover fared at a checkpoint.</summary>
public sealed class CheckpointSaveData
{
    public float Energy { get; set; }

    /// <summary>By the parts' names.</summary>
    public Dictionary<string, int> PartsHealth { get; } = [];

    public int CollectedRaceCoins { get; set; }

    public bool IceCockpitRoofBroken { get; set; }

    /// <summary>The coins stay.</summary>
    public void Clear()
    {
        Energy = 0;
        IceCockpitRoofBroken = false;
        PartsHealth.Clear();
    }
}
