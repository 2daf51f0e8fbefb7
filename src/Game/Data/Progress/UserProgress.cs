using R3;

namespace Dunetrekka.Game;

/// <summary>What the player has reached and owns.</summary>
public sealed class UserProgress
{
    /// <summary>Names the player to the online services.</summary>
    public string UserID { get; init; } = "";

    public ReactiveProperty<OrderedDictionary<string, CompanyUserMission>> CompanyMissions { get; } = new([]);

    public ReactiveProperty<OrderedDictionary<string, UserPart>> RoverParts { get; } = new([]);

    /// <summary>All cards ever received, by part.</summary>
    public ReactiveProperty<OrderedDictionary<string, ReactiveProperty<int>>> PartCards { get; } = new([]);

    public ReactiveProperty<List<string>> AvailablePilotSkins { get; } = new([]);

    /// <summary>What is offered to the player, and until when.</summary>
    public ReactiveProperty<OrderedDictionary<string, DateTime>> AvailablePartPacks { get; } = new([]);

    /// <summary>When each offer was shown first.</summary>
    public ReactiveProperty<OrderedDictionary<string, DateTime>> ShownOffers { get; } = new([]);

    public ReactiveProperty<int> CollectedStars { get; } = new();

    /// <summary>The star counts of the star road whose rewards were collected.</summary>
    public ReactiveProperty<List<int>> OpenedStarsRewards { get; } = new([]);

    /// <summary>The same for what the star pass adds.</summary>
    public ReactiveProperty<List<int>> OpenedStarsPremRewards { get; } = new([]);

    public ReactiveProperty<bool> HasStarPass { get; } = new();

    public bool IsMissionUnlocked(GameMissionDataItem mission) => CompanyMissions.Value.ContainsKey(mission.ID);

    public bool IsLocationUnlocked(GameLocationDataItem location) =>
        MissionId.Campaign(CompanyMissions.Value.Keys, location.ID).Any();

    public UserPart? GetRoverPartProgressByID(string id) => RoverParts.Value.GetValueOrDefault(id);

    public bool IsRoverPartBought(string id) => RoverParts.Value.ContainsKey(id);

    /// <summary>Tells the online services who the player is elsewhere, so that an older profile can be found again.</summary>
    public void SendSocialData(string nickname, string socialID) { }
}
