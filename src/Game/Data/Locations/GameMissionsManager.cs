namespace Dunetrekka.Game;

/// <summary>All missions, endless ones too.</summary>
public sealed class GameMissionsManager : ItemManager<GameMissionDataItem>
{
    static readonly PerRun<GameMissionsManager> instance = new(() => new());

    public static GameMissionsManager Instance => instance.Value;

    public IReadOnlyDictionary<string, GameMissionDataItem> AllGameMissions => GameDataItems;

    /// <summary>The mission that a key of a reward text names, such as "m_l2_m1".</summary>
    public string PickupConfMissionToMission(string configId) => Pickup(configId, "Mission");

    public override void ApplyGameConfig(SubGameConfig gameConfig) => Configure(gameConfig.Missions, (mission, values) =>
    {
        mission.InVersion = values.GameVer;
        mission.MaxStars = values.MaxStars;
        mission.Difficulty = values.Difficulty;
        mission.PartPackagesIDs = SubGameConfig.Ids(values.Partpackages);
        mission.YouTubeURL = values.YouTubeURL;
        mission.DiscordURL = values.DiscordURL;
        mission.OneTimeRewards =
        [
            new(CompositeResource.Parse(values.FirstWinReward), CompositeResource.Parse(values.FirstWinAdReward),
                ExtraAdRewardType.FirstWinReward, InGameText.FIRST_WIN),
            new(CompositeResource.Parse(values.ThreeStarsReward), CompositeResource.Parse(values.ThreeStarsAdReward),
                ExtraAdRewardType.ThreeStarsReward, InGameText.THREE_STARS),
        ];
    });
}
