namespace Dunetrekka.Game;

/// <summary>How a rover fared at a checkpoint.</summary>
public sealed class CheckpointSaveData
{
    public float Energy { get; set; }

    /// <summary>The health of the parts, by their names.</summary>
    public Dictionary<string, int> PartsHealth { get; } = [];

    public int CollectedRaceCoins { get; set; }

    public bool IceCockpitRoofBroken { get; set; }

    /// <summary>Forgets everything but the coins.</summary>
    public void Clear()
    {
        Energy = 0;
        IceCockpitRoofBroken = false;
        PartsHealth.Clear();
    }
}
