using Newtonsoft.Json;

namespace Dunetrekka.LocalCloud;

/// <summary>Finds players by their id, by the identity that signs in, or by their account at the game services.</summary>
sealed class Players(Database database)
{
    static readonly JsonSerializerSettings Brief = new()
    {
        NullValueHandling = NullValueHandling.Ignore,
        DefaultValueHandling = DefaultValueHandling.Ignore,
    };

    readonly Dictionary<string, Player> known = [];

    /// <summary>Who has played last of all that have an account.</summary>
    public Player? LastWithAccount => Latest(database.Names("social").Select(socialId => database.Read("social", socialId)!));

    public Player? Find(string id)
    {
        if (known.TryGetValue(id, out var player)) return player;
        return database.Read("player", id) is { } text ? known[id] = JsonConvert.DeserializeObject<Player>(text, Brief)! : null;
    }

    public Player? OfIdentity(string identity) => database.Read("identity", identity) is { } id ? Find(id) : null;

    public Player? OfSocialId(string socialId) => database.Read("social", socialId) is { } id ? Find(id) : null;

    /// <summary>The latest that was made on a device.</summary>
    public Player? OfDevice(string device) => database.Read("device", device) is { } id ? Find(id) : null;

    public void BeginOn(string device, Player player) => database.Write("device", device, player.Id);

    public void SignIn(string identity, Player player) => database.Write("identity", identity, player.Id);

    public void Link(string socialId, Player player) => database.Write("social", socialId, player.Id);

    public void Save(Player player)
    {
        known[player.Id] = player;
        database.Write("player", player.Id, JsonConvert.SerializeObject(player, Brief));
    }

    /// <returns>How many there are.</returns>
    /// <exception cref="InvalidDataException">One of them is damaged or missing.</exception>
    public int CheckAll()
    {
        var ids = database.Names("player");
        foreach (var id in ids.Union(database.Names("identity").Select(identity => database.Read("identity", identity) ?? "")))
            try
            {
                if (Find(id) is not { Missions.Count: > 0, Parts.Count: > 0 } player || player.Id != id)
                    throw new InvalidDataException($"The player {id} is not whole.");
            }
            catch (JsonException error) { throw new InvalidDataException($"The player {id} can't be read. {error.Message}"); }
        return ids.Count;
    }

    /// <summary>Drops what a failed change may have left half done.</summary>
    public void Forget() => known.Clear();

    Player? Latest(IEnumerable<string> ids) => ids.Select(Find).MaxBy(player => player?.LastLogin);
}
