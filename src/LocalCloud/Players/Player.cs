namespace Dunetrekka.LocalCloud;

/// <summary>Everything the services remember of one player. Times are seconds since 1970.</summary>
sealed class Player
{
    public string Id { get; init; } = "";

    /// <summary>The identity it was made for.</summary>
    public string Identity { get; init; } = "";

    public long Installed { get; init; }
    public int Sessions { get; set; }
    public long LastLogin { get; set; }
    public long LoginBefore { get; set; }
    public string Nickname { get; set; } = "";
    public string SocialId { get; set; } = "";
    public string Attribution { get; set; } = "";

    /// <summary>A balance may be below zero for a while: what was picked up in a race can be spent before the race is reported.</summary>
    public OrderedDictionary<CurrencyTypes, int> Wallet { get; } = [];

    public OrderedDictionary<string, SubclassPartInfo> Parts { get; } = [];

    /// <summary>All cards ever received, by part.</summary>
    public OrderedDictionary<string, int> Cards { get; } = [];

    public string Mission { get; set; } = "";
    public OrderedDictionary<string, SubclassMissionProgress> Missions { get; } = [];
    public HashSet<string> ExtraRewards { get; } = [];
    public List<SubclassRoverModelElement> Rover { get; set; } = [];

    public string FarmingMission { get; set; } = "";
    public OrderedDictionary<string, SubclassFarmingMissionProgress> FarmingMissions { get; } = [];
    public List<SubclassRoverModelElement> FarmingRover { get; set; } = [];

    /// <summary>Best runs by tournament, until the tournament's reward was fetched.</summary>
    public OrderedDictionary<string, TournamentRun> Runs { get; } = [];

    public List<string> Skins { get; set; } = [];
    public List<string> WornSkins { get; set; } = [];

    /// <summary>The products that were bought.</summary>
    public List<string> Purchases { get; } = [];

    /// <summary>What each receipt was for, by the purchase's token.</summary>
    public OrderedDictionary<string, string> Receipts { get; } = [];

    public List<string> OpenedPacks { get; } = [];
    public List<string> UnopenedPacks { get; } = [];
    public int PacksWithoutNewPart { get; set; }

    public List<string> SeenParts { get; set; } = [];
    public List<int> TutorialSteps { get; } = [];
    public List<string> OpenedHints { get; } = [];
    public List<string> ViewedHints { get; } = [];
    public List<SubclassUpdateTime> WatchedTimes { get; } = [];
    public List<int> UpdateRewards { get; } = [];
    public List<int> RoadRewards { get; } = [];
    public List<int> PremiumRoadRewards { get; } = [];

    public AdLadder Ads { get; set; } = new();

    /// <summary>The ladder of the day that was played last before.</summary>
    public AdLadder AdsBefore { get; set; } = new();

    public DailyDeals Deals { get; set; } = new();
    public WeeklyOffers Offers { get; set; } = new();
    public DailyTasks Tasks { get; } = new();

    public int Stars() => Missions.Values.Sum(mission => mission.stars);

    public int Balance(CurrencyTypes currency) => Wallet.GetValueOrDefault(currency);

    public void Credit(CurrencyTypes currency, int amount)
    {
        // Stars are counted from the missions.
        if (currency != CurrencyTypes.STARS) Wallet[currency] = (int)Math.Min((long)Balance(currency) + amount, int.MaxValue);
    }

    public void Pay(params IEnumerable<KeyValuePair<CurrencyTypes, int>> price)
    {
        foreach (var (currency, amount) in price)
            if (Balance(currency) < amount) throw new Refusal($"{amount} {currency} are more than {Balance(currency)}");
        foreach (var (currency, amount) in price) Credit(currency, -amount);
    }

    public void Pay(CurrencyTypes currency, int amount) => Pay(KeyValuePair.Create(currency, amount));
}
