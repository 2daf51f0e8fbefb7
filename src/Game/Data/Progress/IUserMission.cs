namespace Dunetrekka.Game;

/// <summary>A mission that is open to the player.</summary>
public interface IUserMission
{
    string ID { get; }

    GameMissionDataItem DataItem { get; }

    GameLocationDataItem Location { get; }
}
