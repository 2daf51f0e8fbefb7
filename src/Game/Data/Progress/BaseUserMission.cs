using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What the player has done in a mission. Distances are metres.</summary>
public abstract class BaseUserMission(string id) : IUserMission
{
    public string ID => id;

    /// <summary>Metres of all runs together.</summary>
    public float TotalMileage { get; set; }

    public int TotalTime { get; set; }

    public int TotalCoins { get; set; }

    /// <summary>Where the best run ended.</summary>
    public Vector2 BestMileagePosition { get; set; }

    /// <summary>Where the latest runs ended.</summary>
    public List<Vector2> LastMileagePositions { get; set; } = [];

    public GameMissionDataItem DataItem { get; } = GameMissionsManager.Instance.GetGameItemByID(id);

    public GameLocationDataItem Location => DataItem.GetLocationConfig();

    /// <summary>Whether the player has achieved something in it.</summary>
    public abstract bool HasProgress { get; }

    /// <summary>What an endless track is made of.</summary>
    public abstract int Seed { get; }
}
