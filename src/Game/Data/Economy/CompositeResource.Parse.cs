using System.Globalization;

namespace Dunetrekka.Game;

public sealed partial class CompositeResource
{
    /// <summary>Reads a reward or price text. Entries without a proper amount are left out; what no catalogue knows is an error.</summary>
    /// <param name="logFail">Hears of the entries that were left out; without it they are logged.</param>
    public static CompositeResource Parse(string? s, Action<string>? logFail = null)
    {
        var bundle = new CompositeResource();
        foreach (var entry in (s ?? "").Split(CompositeResourceTokens.SplitResources))
            if (entry.Trim().Split(CompositeResourceTokens.SplitTokens, StringSplitOptions.RemoveEmptyEntries) is { Length: 1 or 2 } tokens)
                bundle.Read(tokens[0], tokens.ElementAtOrDefault(1), logFail ?? App.Log.Warning);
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
            if (CurrencyOf(CompositeResourceTokens.Resources + item.ID) is { } currency) bundle.CurrencyItems.Add(currency, item.count);
        foreach (var item in reward.part_cards) bundle.RoverPartCards.Add(item.ID, item.count);
        foreach (var item in reward.part_cards_over) bundle.RoverPartCardsOver.Add(item.ID, item.count);
        return bundle;
    }

    void Read(string key, string? amount, Action<string> logFail)
    {
        if (BeginsWith(CompositeResourceTokens.PartCards)) Store(RoverPartCards, RoverPartsManager.Instance.PickupCardToPart(key));
        else if (BeginsWith(CompositeResourceTokens.PartCardsOver))
            Store(RoverPartCardsOver, RoverPartsManager.Instance.PickupCardToPart(key));
        else if (BeginsWith(CompositeResourceTokens.Mission)) Missions.Add(GameMissionsManager.Instance.PickupConfMissionToMission(key));
        else if (BeginsWith(CompositeResourceTokens.PilotSkin)) PilotSkins.Add(SkinsManager.Instance.PickupConfSkinToSkin(key));
        else if (BeginsWith(CompositeResourceTokens.PartPack)) PartPacks.Add(PartPacksManager.Instance.PickupConfPartPackToPartPack(key));
        else if (CurrencyOf(key) is { } currency) Store(CurrencyItems, currency);
        else if (Is(CompositeResourceTokens.Cards)) Cards = Number() ?? Cards;
        else if (Is(CompositeResourceTokens.Stars)) Stars = Number() ?? Stars;

        bool BeginsWith(string prefix) => key.StartsWith(prefix, StringComparison.Ordinal);

        bool Is(string name) => key.Equals(name, StringComparison.OrdinalIgnoreCase);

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

    static CurrencyTypes? CurrencyOf(string key)
    {
        foreach (var currency in EnumHelper.Enumerate<CurrencyTypes>())
            if (key.Equals(CompositeResourceTokens.Resources + currency, StringComparison.OrdinalIgnoreCase)) return currency;
        return null;
    }
}
