using R3;

namespace Dunetrekka.Game;

/// <summary>What the player has reached and owns.</summary>
public sealed class UserProgress
{
    public ReactiveProperty<OrderedDictionary<string, CompanyUserMission>> CompanyMissions { get; } = new([]);

    public ReactiveProperty<OrderedDictionary<string, UserPart>> RoverParts { get; } = new([]);

    /// <summary>All cards ever received, by part.</summary>
    public ReactiveProperty<OrderedDictionary<string, ReactiveProperty<int>>> PartCards { get; } = new([]);

    public ReactiveProperty<List<string>> AvailablePilotSkins { get; } = new([]);

    /// <summary>What is offered to the player, and until when.</summary>
    public ReactiveProperty<OrderedDictionary<string, DateTime>> AvailablePartPacks { get; } = new([]);

    public bool IsMissionUnlocked(GameMissionDataItem mission) => CompanyMissions.Value.ContainsKey(mission.ID);

    public bool IsLocationUnlocked(GameLocationDataItem location) =>
        MissionId.Campaign(CompanyMissions.Value.Keys, location.ID).Any();

    public bool IsRoverPartBought(string id) => RoverParts.Value.ContainsKey(id);

    /// <summary>Tells the online services who the player is elsewhere, so that an older profile can be found again.</summary>
    public void SendSocialData(string nickname, string socialID) { }
}
