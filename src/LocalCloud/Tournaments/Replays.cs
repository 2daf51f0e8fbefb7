using System.IO.Compression;
using Newtonsoft.Json;

namespace Dunetrekka.LocalCloud;

/// <summary>Recordings of tournament runs, which others race against.</summary>
sealed class Replays(Database database)
{
    public string? Find(string name) => database.Read("replay", name);

    /// <summary>Keeps the recording of the player's best run, if it was driven on the tournament's track.</summary>
    public void Add(Player player, string tournament, SubclassPosition position, string replay)
    {
        if (replay == "") return;
        if (player.Runs.GetValueOrDefault(tournament) is not { } run || position.x < run.Mileage)
            throw new Refusal("the run is not the player's best");
        if (Seed(replay) != ProtocolTime.Of(Tournament.End(tournament))) throw new Refusal("the run was driven on another track");
        // A name of its own, because clients keep what they have fetched.
        var name = Guid.NewGuid().ToString("N");
        database.Write("replay", name, replay);
        player.Runs[tournament] = run with { Replay = name, Rover = player.FarmingRover, Skins = player.WornSkins };
    }

    /// <summary>Removes the recordings that no run of the player refers to any more.</summary>
    public void Tidy(IEnumerable<string> before, Player player)
    {
        foreach (var name in before.Except(Names(player))) database.Remove("replay", name);
    }

    public static List<string> Names(Player player) =>
        [.. player.Runs.Values.Select(run => run.Replay).Where(name => name != "")];

    static long Seed(string replay)
    {
        try
        {
            using var packed = new GZipStream(new MemoryStream(Convert.FromBase64String(replay)), CompressionMode.Decompress);
            using var reader = new JsonTextReader(new StreamReader(packed));
            while (reader.Read())
                if (reader is { Depth: 1, TokenType: JsonToken.PropertyName, Value: "Seed" }) return (long)(reader.ReadAsDecimal() ?? 0);
        }
        catch (Exception error) when (error is FormatException or InvalidDataException or JsonException) { }
        return 0;
    }
}
