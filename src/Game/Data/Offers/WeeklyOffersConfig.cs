namespace Dunetrekka.Game;

/// <summary>All weekly offers.</summary>
public sealed class WeeklyOffersConfig : ItemManager<WeeklyOfferDataItem>
{
    static readonly PerRun<WeeklyOffersConfig> instance = new(() => new());

    public static WeeklyOffersConfig Instance => instance.Value;

    public IReadOnlyDictionary<string, WeeklyOfferDataItem> AllWeeklyOffers => GameDataItems;

    public override void ApplyGameConfig(SubGameConfig gameConfig)
    {
        Clear();
        foreach (var (id, values) in gameConfig.WeeklyOffers)
            AddGameItem(new()
            {
                ID = id,
                InVersion = values.GameVer,
                Sale = values.Sale,
                Reward = CompositeResource.Parse(values.Reward),
                PartPackagesCount = values.PPCount,
            });
    }
}
