using System.Globalization;

namespace Dunetrekka.Game;

public sealed partial class CompositeResource
{
    /// <summary>Reads a reward or price text. Entries without a proper amount are left out; what no catalogue knows is an error.</summary>
    /// <param name="logFail">Hears of the entries that were left out; without it they are logged.</param>
    public static CompositeResource Parse(string? s, Action<string>? logFail = null)
    {
        var bundle = new CompositeResource();
        foreach (var entry in RewardEntry.Read(s ?? "")) bundle.Read(entry, logFail ?? App.Log.Warning);
        return bundle;
    }

    /// <summary>Takes over what the online services have granted.</summary>
    public static CompositeResource Parse(Reward reward)
    {
        var bundle = new CompositeResource
        {
            ID = reward.ID ?? "",
            Missions = [.. reward.missions ?? []],
            PilotSkins = [.. reward.pilot_skins],
            PartPacks = [.. reward.part_packs],
            Cards = reward.cards,
            Stars = reward.stars,
        };
        foreach (var item in reward.currencies ?? [])
            if (UserProgress.CurrencyOf(item) is { } currency) bundle.CurrencyItems.Add(currency, item.count);
        foreach (var item in reward.part_cards) bundle.RoverPartCards.Add(item.ID, item.count);
        foreach (var item in reward.part_cards_over) bundle.RoverPartCardsOver.Add(item.ID, item.count);
        return bundle;
    }

    void Read(RewardEntry entry, Action<string> logFail)
    {
        var (kind, key, amount) = entry;
        switch (kind)
        {
            case RewardKind.Currency: Store(CurrencyItems, entry.Currency); break;
            case RewardKind.PartCards: Store(RoverPartCards, RoverPartsManager.Instance.PickupCardToPart(key)); break;
            case RewardKind.PartCardsOver: Store(RoverPartCardsOver, RoverPartsManager.Instance.PickupCardToPart(key)); break;
            case RewardKind.Cards: Cards = Number() ?? Cards; break;
            case RewardKind.Stars: Stars = Number() ?? Stars; break;
            case RewardKind.Mission: Missions.Add(GameMissionsManager.Instance.PickupConfMissionToMission(key)); break;
            case RewardKind.PilotSkin: PilotSkins.Add(SkinsManager.Instance.PickupConfSkinToSkin(key)); break;
            case RewardKind.PartPack: PartPacks.Add(PartPacksManager.Instance.PickupConfPartPackToPartPack(key)); break;
        }

        void Store<T>(OrderedDictionary<T, int> amounts, T item) where T : notnull
        {
            if (amount != null && amount.Split(CompositeResourceTokens.SplitRange, StringSplitOptions.RemoveEmptyEntries).Length != 1)
                logFail($"Invalid reward amount ({amount}) value for {key}");
            else if (Number() is { } number) amounts[item] = number;
        }

        int? Number()
        {
            if (amount != null) return int.Parse(amount, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
            logFail($"Missing reward amount value for {key}");
            return null;
        }
    }
}
