using Dunetrekka.LocalCloud;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Balance;

/// <summary>The game's own services for one player, who lives by a clock of his own.</summary>
sealed class Services : TimeProvider, IDisposable
{
    const string Fields = """
        ID wallet { ID count } rover_parts { ID level count } part_cards { ID count } seemed_parts available_part_packs { ID }
        company_missions { ID completed stars } farming_missions { ID tournament_id record_position { x } last_positions { x } }
        opened_stars_rewards opened_update_rewards opened_pack_history ad_counter ad_block_shop { ID active chest_id cards { common } }
        daily_deals_config { active_slots slots_prices { ID currency { ID count } } slots { ID part_cards { ID count } } }
        agendas_config { complete_time active_slots unlocked_slots opened_slots rewards_road opened_rewards }
        """;

    readonly Database database;
    readonly Api api;

    public Services(GameContent content, int seed)
    {
        Content = content;
        database = Database.Open(Database.Nowhere);
        api = new(new("", "", this, new(seed), Refusals.Add), content, database, new(null));
        Do("profile_login(Device:'balance')");
    }

    public GameContent Content { get; }
    public DateTimeOffset Now { get; set; } = new(2024, 1, 1, 18, 0, 0, TimeSpan.Zero);
    public Profile Profile { get; private set; } = new();

    /// <summary>What each operation gave and took, by currency.</summary>
    public Dictionary<(string Operation, CurrencyTypes Currency), int> Ledger { get; } = [];

    /// <summary>What the services refused; nothing when the player's habits are sound.</summary>
    public List<string> Refusals { get; } = [];

    public override DateTimeOffset GetUtcNow() => Now;

    public int Balance(CurrencyTypes currency) =>
        Profile.wallet?.Find(owned => owned.ID.Equals(currency.ToString(), StringComparison.OrdinalIgnoreCase))?.count ?? 0;

    /// <summary>Carries out an operation, such as "profile_upgrade_part(roverpart_id:'a')".</summary>
    public void Do(string operation) => Take(operation, Ask(operation, Fields).ToObject<Profile>()!);

    /// <summary>Carries out an operation that gives something.</summary>
    public List<Reward> Claim(string operation)
    {
        var answer = Ask(operation, $"rewards {{ ID stars part_packs }} profile {{ {Fields} }}").ToObject<ProfileAndReward>()!;
        Take(operation, answer.profile);
        return answer.rewards;
    }

    public void Dispose() => database.Dispose();

    JToken Ask(string operation, string fields)
    {
        var text = operation.Replace('\'', '"').Insert(operation.IndexOf('(') + 1, $"ID:\"{Profile.ID}\", ");
        var body = JsonConvert.SerializeObject(new { query = $"mutation {{ Answer: {text} {{ {fields} }} }}" });
        return JObject.Parse(api.Answer("player", null, body))["data"]!["Answer"]!;
    }

    void Take(string operation, Profile profile)
    {
        var before = Enum.GetValues<CurrencyTypes>().ToDictionary(currency => currency, Balance);
        Profile = profile;
        foreach (var (currency, amount) in before)
        {
            var entry = (operation[..operation.IndexOf('(')], currency);
            if (Balance(currency) != amount) Ledger[entry] = Ledger.GetValueOrDefault(entry) + Balance(currency) - amount;
        }
    }
}
