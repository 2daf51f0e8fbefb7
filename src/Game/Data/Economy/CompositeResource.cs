namespace Dunetrekka.Game;

/// <summary>Everything that the player can be given or charged, in one bundle. Equal bundles hold the same things.</summary>
public sealed partial class CompositeResource
{
    string id = "";

    public CompositeResource() { }

    /// <summary>Keeps the collections themselves, not copies.</summary>
    public CompositeResource(
        string id, OrderedDictionary<CurrencyTypes, int> currencyItems, OrderedDictionary<string, int> roverPartCards,
        OrderedDictionary<string, int> roverPartCardsOver, HashSet<string> missions, HashSet<string> pilotSkins, HashSet<string> partPacks,
        int cards, int stars)
    {
        ID = id;
        CurrencyItems = currencyItems;
        RoverPartCards = roverPartCards;
        RoverPartCardsOver = roverPartCardsOver;
        Missions = missions;
        PilotSkins = pilotSkins;
        PartPacks = partPacks;
        Cards = cards;
        Stars = stars;
    }

    /// <summary>The chest or offer that it came from.</summary>
    public string ID { get => string.IsNullOrEmpty(id) ? "asis" : id; init => id = value; }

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

    /// <summary>Whether it was given, which happens only once.</summary>
    public bool Given { get; set; }

    public bool IsEmpty => ResourceAmount == 0 && !HasMoreThanCurrency;

    /// <summary>Whether currencies are all that it holds, and it holds some.</summary>
    public bool IsOnlyCurrency => ResourceAmount != 0 && !HasMoreThanCurrency;

    /// <summary>The amount of the first currency that has one.</summary>
    public int ResourceAmount => CurrencyItems.Values.FirstOrDefault(amount => amount != 0);

    /// <summary>A price is the first currency of its bundle.</summary>
    public CurrencyItem? FirstCurrency => CurrencyItems.Count > 0 ? new(CurrencyItems.GetAt(0).Value, CurrencyItems.GetAt(0).Key) : null;

    /// <summary>The planets that it opens.</summary>
    public HashSet<string> Locations =>
        [.. Missions.Select(mission => GameLocationsManager.Instance.GetLocationByMissionID(mission)?.ID).OfType<string>()];

    public bool IsLocation => Locations.Count > 0;

    public string Location => Locations.First();

    bool HasMoreThanCurrency => NotZero(RoverPartCards).Any() || NotZero(RoverPartCardsOver).Any()
        || Missions.Count + PilotSkins.Count + PartPacks.Count > 0 || Cards != 0 || Stars != 0;

    public static CompositeResource operator +(CompositeResource a, CompositeResource b) => new()
    {
        CurrencyItems = MergeDictionaries(a.CurrencyItems, b.CurrencyItems),
        RoverPartCards = MergeDictionaries(a.RoverPartCards, b.RoverPartCards),
        RoverPartCardsOver = MergeDictionaries(a.RoverPartCardsOver, b.RoverPartCardsOver),
        Missions = MergeHashSets(a.Missions, b.Missions),
        PilotSkins = MergeHashSets(a.PilotSkins, b.PilotSkins),
        PartPacks = MergeHashSets(a.PartPacks, b.PartPacks),
        Cards = a.Cards + b.Cards,
        Stars = a.Stars + b.Stars,
    };

    /// <summary>Multiplies what has an amount; the rest is left out.</summary>
    public static CompositeResource operator *(CompositeResource bundle, int multiplier) => multiplier == 0 ? new() : new()
    {
        CurrencyItems = MultiplyDictionary(bundle.CurrencyItems, multiplier),
        RoverPartCards = MultiplyDictionary(bundle.RoverPartCards, multiplier),
        RoverPartCardsOver = MultiplyDictionary(bundle.RoverPartCardsOver, multiplier),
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

    /// <summary>What it holds, for messages; the text can't be parsed.</summary>
    public override string ToString() => CompositeResourceSaveToString.SaveToString(this);

    /// <summary>A copy that comes from no chest or offer, and isn't given yet.</summary>
    public CompositeResource Clone() => this + new CompositeResource();

    /// <summary>A copy that comes from the same chest or offer, and isn't given yet.</summary>
    public CompositeResource ExtractResources()
    {
        var copy = Clone();
        copy.id = ID;
        return copy;
    }

    /// <summary>Empties it. What was given stays given.</summary>
    public void ClearResources()
    {
        CurrencyItems.Clear();
        RoverPartCards.Clear();
        RoverPartCardsOver.Clear();
        Missions.Clear();
        PilotSkins.Clear();
        PartPacks.Clear();
        id = "";
        Cards = 0;
        Stars = 0;
    }

    /// <summary>Shows a handler all that it holds; amounts of 0 are passed over.</summary>
    public void Handle(ICompositeResourceHandler handler)
    {
        foreach (var (currency, amount) in NotZero(CurrencyItems)) handler.HandleCurrencyItems(currency, amount, amount);
        foreach (var (part, count) in NotZero(RoverPartCards)) handler.HandleRoverPartCards(part, count, count);
        foreach (var (part, count) in NotZero(RoverPartCardsOver)) handler.HandleRoverPartCardsOver(part, count, count);
        foreach (var mission in Missions) handler.HandleMission(mission);
        foreach (var skin in PilotSkins) handler.HandlePilotSkin(skin);
        foreach (var pack in PartPacks) handler.HandlePartPack(pack);
        if (Cards != 0) handler.HandleCards(Cards);
        if (Stars != 0) handler.HandleStars(Stars);
    }

    public static OrderedDictionary<T, int> MergeDictionaries<T>(OrderedDictionary<T, int> a, OrderedDictionary<T, int> b) where T : notnull
    {
        var sum = new OrderedDictionary<T, int>(a);
        foreach (var (key, amount) in b) sum[key] = sum.GetValueOrDefault(key) + amount;
        return sum;
    }

    public static HashSet<T> MergeHashSets<T>(HashSet<T> a, HashSet<T> b) => [.. a, .. b];

    public static OrderedDictionary<T, int> MultiplyDictionary<T>(OrderedDictionary<T, int> amounts, int multiplier) where T : notnull =>
        new(amounts.Select(item => KeyValuePair.Create(item.Key, item.Value * multiplier)));

    static IEnumerable<KeyValuePair<T, int>> NotZero<T>(OrderedDictionary<T, int> amounts) where T : notnull =>
        amounts.Where(item => item.Value != 0);
}
