namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    /// <summary>The badges of missions, endless ones too, by the missions' ids.</summary>
    public IReadOnlyDictionary<string, INotifier> MissionsNotifiers => field ??= GameLocationsManager.Instance.GetAllSortedLocations()
        .SelectMany(BadgesOn).ToDictionary();

    /// <summary>The badges of planets, by their ids.</summary>
    public IReadOnlyDictionary<string, INotifier> BiomNotifiers => field ??= GameLocationsManager.Instance.GetAllSortedLocations()
        .ToDictionary(
            location => location.ID, INotifier (location) => new CompositeNotifier([.. BadgesOn(location).Select(badge => badge.Value)]));

    public INotifier GlobalMissionsNotifier => field ??= new CompositeNotifier(MissionsNotifiers.Values);

    public IReadOnlyDictionary<RoverPartDataItem, INotifier> PartsNotifiers => field ??= RoverPartsManager.Instance
        .GetAllParts(excludeNonAvailable: false).ToDictionary(part => part, INotifier (part) => new PartNotifier(this, part));

    public IReadOnlyDictionary<RoverPartCategories, INotifier> PartCategoriesNotifiers => field ??=
        EnumHelper.Enumerate<RoverPartCategories>().Where(category => category != RoverPartCategories.None).ToDictionary(
            category => category,
            INotifier (category) => new CompositeNotifier(
                [.. RoverPartsManager.Instance.GetAllPartsByCategories(category).Select(part => PartsNotifiers[part])]));

    public INotifier GlobalPartsNotifier => field ??= new CompositeNotifier(PartsNotifiers.Values);

    /// <summary>The badges of offers by part pack; the star pass and the weekly offers have one each.</summary>
    public Dictionary<string, INotifier> OffersNotifiers => field ??= new(
        PartPacksManager.Instance.AllPartPacks.Keys.Select(pack => KeyValuePair.Create(pack, BadgeOf(pack)))
            .Prepend(new(RewardRoadManager.PREM_PREFIX, new StarPassNotifier(this))));

    /// <summary>The badges of daily deals by slot, as soon as there are deals.</summary>
    public Dictionary<string, INotifier> DailyDealsNotifiers { get; } = [];

    public INotifier GlobalShopNotifier => field ??= new GlobalShopNotifier(OffersNotifiers.Values.Concat(DailyDealsNotifiers.Values));

    public INotifier HintsNotifier => field ??= new HintsNotifier(this);

    public INotifier StarRoadNotifier => field ??= new StarRoadNotifier(this);

    IEnumerable<KeyValuePair<string, INotifier>> BadgesOn(GameLocationDataItem location) =>
    [
        .. location.CompanyMissions.Select(mission => new KeyValuePair<string, INotifier>(
            mission.ID, new MissionNotifier<CompanyUserMission>(CompanyMissions.Value, mission.ID))),
        new(location.FarmingMission.ID, new MissionNotifier<FarmingUserMission>(FarmingMissions.Value, location.FarmingMission.ID)),
    ];

    /// <summary>What costs keycards counts them; any other pack is new until the shop has shown it.</summary>
    INotifier BadgeOf(string pack) =>
        PartPacksManager.Instance.GetGameItemByID(pack).OtherPrice.CurrencyItems.ContainsKey(CurrencyTypes.KEYCARDS)
            ? new PartPacksForKeycardsNotifier(this, pack)
            : new PartPackNotifier(this, pack);
}
