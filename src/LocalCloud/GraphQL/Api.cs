using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud;

/// <summary>Answers the operations on profiles. What an operation changes is kept before its answer leaves, or not at all.</summary>
sealed class Api
{
    readonly CloudSetup setup;
    readonly Database database;
    readonly Players players;
    readonly Replays replays;
    readonly OperationTable operations;

    public Api(CloudSetup setup, GameContent content, Database database, RivalReplays rivalReplays)
    {
        this.setup = setup;
        this.database = database;
        players = new(database);
        replays = new(database);
        operations = new(content, players, replays, rivalReplays, new(database), setup.Random, setup.Log);
    }

    /// <param name="request">A request with an id that was answered before gets the same answer, and changes nothing.</param>
    public string Answer(string identity, string? request, string body)
    {
        try
        {
            var query = new Query((string)JObject.Parse(body)["query"]!);
            // The store forgets a purchase as soon as the game has its answer.
            return query.Operation.StartsWith("profile_iap_") ? database.ChangeForGood(Carry) : database.Change(Carry);

            string Carry()
            {
                if (request != null && database.Reply(request) is { } answered) return answered;
                var reply = Run(identity, query);
                if (request != null) database.AddReply(request, reply);
                return reply;
            }
        }
        catch (Exception error)
        {
            players.Forget();
            setup.Log($"The services fail: {error}");
            if (error is SqliteException) throw new ProfilesOutOfReachException(error);
            return Fault.ErrorText("InternalFailure", error.Message);
        }
    }

    string Run(string identity, Query query)
    {
        var now = setup.Time.GetUtcNow().ToUnixTimeSeconds();
        var own = players.OfIdentity(identity);
        var player = query.Operation == "profile_login"
            ? own ?? operations.Accounts.Create(identity, query.Argument<string>("Device"), now)
            : players.Find(query.Argument<string>("ID"));
        // Requests from before a change to another profile may still come for the old one.
        if (player == null || player != own && player.Identity != identity)
            return Fault.ErrorText("UnauthorizedException", "This is another player's profile.");

        var recordings = Replays.Names(player);
        var reply = query.Reply(operations.Run(new(identity, player, query, now)));
        replays.Tidy(recordings, player);
        players.Save(player);
        return reply;
    }
}
