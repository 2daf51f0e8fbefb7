namespace Dunetrekka.Game;

/// <summary>Everything that the player can be given or charged, in one bundle. Equal bundles hold the same things.</summary>
public sealed partial class CompositeResource
{
    /// <summary>The chest or offer that it came from.</summary>
    public string ID { get; init; } = "asis";

    public OrderedDictionary<CurrencyTypes, int> CurrencyItems { get; init; } = [];

    /// <summary>Cards by part.</summary>
    public OrderedDictionary<string, int> RoverPartCards { get; init; } = [];

    /// <summary>How many of the cards are more than the part can use.</summary>
    public OrderedDictionary<string, int> RoverPartCardsOver { get; init; } = [];

    /// <summary>Missions whose planets are opened.</summary>
    public HashSet<string> Missions { get; init; } = [];

    public HashSet<string> PilotSkins { get; init; } = [];

    public HashSet<string> PartPacks { get; init; } = [];

    /// <summary>Cards of the part whose level has this price.</summary>
    public int Cards { get; private set; }

    public int Stars { get; private set; }

    /// <summary>It can be given only once.</summary>
    public bool Given { get; private set; }

    /// <summary>Whether currencies are all that it holds, and it holds some.</summary>
    public bool IsOnlyCurrency => CurrencyItems.Values.Any(amount => amount != 0)
        && RoverPartCards.Values.Concat(RoverPartCardsOver.Values).All(count => count == 0)
        && Missions.Count + PilotSkins.Count + PartPacks.Count == 0 && Cards == 0 && Stars == 0;

    /// <summary>A price is the first currency of its bundle.</summary>
    public CurrencyItem? FirstCurrency => CurrencyItems.Count > 0 ? new(CurrencyItems.GetAt(0).Value, CurrencyItems.GetAt(0).Key) : null;

    /// <summary>The planets that it opens.</summary>
    public HashSet<string> Locations =>
        [.. Missions.Select(mission => GameLocationsManager.Instance.GetLocationByMissionID(mission)?.ID).OfType<string>()];

    public bool IsLocation => Locations.Count > 0;

    public string Location => Locations.First();

    public static CompositeResource operator +(CompositeResource a, CompositeResource b) => new()
    {
        CurrencyItems = Sum(a.CurrencyItems, b.CurrencyItems),
        RoverPartCards = Sum(a.RoverPartCards, b.RoverPartCards),
        RoverPartCardsOver = Sum(a.RoverPartCardsOver, b.RoverPartCardsOver),
        Missions = [.. a.Missions, .. b.Missions],
        PilotSkins = [.. a.PilotSkins, .. b.PilotSkins],
        PartPacks = [.. a.PartPacks, .. b.PartPacks],
        Cards = a.Cards + b.Cards,
        Stars = a.Stars + b.Stars,
    };

    /// <summary>Multiplies what has an amount; the rest is left out.</summary>
    public static CompositeResource operator *(CompositeResource bundle, int multiplier) => multiplier == 0 ? new() : new()
    {
        CurrencyItems = Multiply(bundle.CurrencyItems, multiplier),
        RoverPartCards = Multiply(bundle.RoverPartCards, multiplier),
        RoverPartCardsOver = Multiply(bundle.RoverPartCardsOver, multiplier),
        Cards = bundle.Cards * multiplier,
        Stars = bundle.Stars * multiplier,
    };

    public static bool operator ==(CompositeResource? a, CompositeResource? b) => a is null ? b is null : a.Equals(b);

    public static bool operator !=(CompositeResource? a, CompositeResource? b) => !(a == b);

    public override bool Equals(object? other) => other is CompositeResource bundle
        && CurrencyItems.DictionaryEqual(bundle.CurrencyItems)
        && RoverPartCards.DictionaryEqual(bundle.RoverPartCards)
        && RoverPartCardsOver.DictionaryEqual(bundle.RoverPartCardsOver)
        && Missions.SetEquals(bundle.Missions) && PilotSkins.SetEquals(bundle.PilotSkins) && PartPacks.SetEquals(bundle.PartPacks)
        && Cards == bundle.Cards && Stars == bundle.Stars;

    public override int GetHashCode() => HashcodeUtils.CombineHashCodes(
        CurrencyItems.Values.Sum(), RoverPartCards.Values.Sum(), RoverPartCardsOver.Values.Sum(),
        Missions.Count, PilotSkins.Count, PartPacks.Count, Cards, Stars);

    /// <summary>For messages; it can't be parsed.</summary>
    public override string ToString()
    {
        IEnumerable<(string Name, int Amount)> amounts =
        [
            .. CurrencyItems.Select(item => (item.Key.ToString(), item.Value)),
            .. RoverPartCards.Concat(RoverPartCardsOver).Select(cards => (cards.Key, cards.Value)),
        ];
        return string.Join(';',
        [
            .. Written(amounts),
            .. Missions.Concat(PilotSkins).Concat(PartPacks).Select(id => id + " "),
            .. Written([(CompositeResourceTokens.Cards, Cards), (CompositeResourceTokens.Stars, Stars)]),
        ]);

        static IEnumerable<string> Written(IEnumerable<(string Name, int Amount)> amounts) =>
            amounts.Where(item => item.Amount != 0).Select(item => $"{item.Name} {item.Amount}");
    }

    static OrderedDictionary<T, int> Sum<T>(OrderedDictionary<T, int> a, OrderedDictionary<T, int> b) where T : notnull
    {
        var sum = new OrderedDictionary<T, int>(a);
        foreach (var (key, amount) in b) sum[key] = sum.GetValueOrDefault(key) + amount;
        return sum;
    }

    static OrderedDictionary<T, int> Multiply<T>(OrderedDictionary<T, int> amounts, int multiplier) where T : notnull =>
        new(amounts.Select(item => KeyValuePair.Create(item.Key, item.Value * multiplier)));
}
