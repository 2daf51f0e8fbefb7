namespace Dunetrekka.Game;

/// <summary>The content of a chest.</summary>
public sealed class ChestRewardUIAdapter(ChestType chestType) : BaseRewardUIAdapter
{
    public const string
        SmallCrateID = "chest_small", MediumCrateID = "chest_middle", BigCrateID = "chest_large", NoChest = "asis",
        LocationCardPackChestID = "chest_parts", LocationCardPackChestID_1 = "chest_parts_1", LocationCardPackChestID_2 = "chest_parts_2",
        NewBasicPartPackID = "part_pack_basic", NewFreeBasicPartPackID = "part_pack_free",
        NewLocationSandPartPackID = "part_pack_sand", NewLocationIcePartPackID = "part_pack_ice",
        NewLocationCavePartPackID = "part_pack_cave", NewStarterPartPackID = "part_pack_starter", SporterPartPackID = "part_pack_speed";

    public ChestType ChestType => chestType;

    public static ChestType GetTypeFromID(string id) => StoreChestsManager.Instance.TypeOf(id);

    /// <param name="isSquashed">One entry for each currency and each part, for a summary.</param>
    public IReadOnlyList<object> GetAllRewards(bool isSquashed = false) => isSquashed
        ? [.. CurrencyRewards.GroupBy(reward => reward.CurrencyData.CurrencyType).Select(Squash), .. SkinsInfo, .. LocationInfo,
            .. PartRewards.GroupBy(reward => reward.ID).Select(Squash)]
        : [.. CurrencyRewards, .. SkinsInfo, .. LocationInfo, .. PartRewards];

    public override string ToString() => string.Concat([
        "Parts: \n",
        .. PartRewards.Select(part => $"{part.ID} add:{part.AddedValue} before:{part.ValueBeforeAdding} ext:{part.ExtraValue}\n"),
        "Currencies: \n", .. CurrencyRewards.Select(money =>
            $"{money.CurrencyData.CurrencyType} add:{money.CurrencyData.Price} before:{money.ValueBeforeAdding}\n"),
        "Skins: \n", .. SkinsInfo.Select(skin => $"{skin}\n"),
    ]);

    static CurrencyUIAdapter Squash(IGrouping<CurrencyTypes, CurrencyUIAdapter> rewards) =>
        new(new(rewards.Sum(reward => reward.CurrencyData.Price), rewards.Key), rewards.Min(reward => reward.ValueBeforeAdding));

    static PartCardUIAdapter Squash(IGrouping<string, PartCardUIAdapter> rewards) => new(
        rewards.Key, rewards.Sum(reward => reward.AddedValue), rewards.Sum(reward => reward.ExtraValue),
        rewards.Min(reward => reward.ValueBeforeAdding), IsNew: false);
}
