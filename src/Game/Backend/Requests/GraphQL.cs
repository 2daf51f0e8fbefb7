using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Asks the game's server and fills records with its answers.</summary>
public static partial class GraphQL
{
    /// <summary>Nobody answers there, neither on the real net nor within the program.</summary>
    public const string CONNECTION_TIMEDOUT_IP = "https://10.255.255.1/";

    static readonly JsonSerializerSettings json_serializer_settings = new()
    {
        ContractResolver = new ListAndDictionaryClearingContractResolver(),
        NullValueHandling = NullValueHandling.Ignore,
        Converters = { new NullDictionaryConverter() },
    };

    static readonly PerRun<bool> checkTimeout = new(false);

    /// <summary>For trying out the time-out: requests go where nobody answers.</summary>
    public static bool CheckTimeout { get => checkTimeout.Value; set => checkTimeout.Value = value; }

    public static Task<string> GetConfig() => Credential.GetConfig();

    /// <summary>
    /// Sends a text, as often as it takes, and fills the target with the answer: what the answer doesn't mention stays as it
    /// is. Without a target the answer becomes a new record. Line breaks and indents don't matter; backquotes stand for quotes.
    /// </summary>
    /// <param name="mustBeWhole">An answer that can't be read to its end is a failure. Otherwise the target keeps what was read.</param>
    public static async Task<T?> Request<T>(string graphql, BackendDelegates callbacks, T? mergeTargetOrNull, bool mustBeWhole = false)
        where T : class
    {
        var reply = await new RequestLoop(graphql, callbacks).Run();
        if (mergeTargetOrNull == null) return JsonConvert.DeserializeObject<GraphQLResponse<T>>(reply)?.data;

        Logging.Logger.Log("<<< Response populate: " + Secrets.Hide(reply));
        try { JsonConvert.PopulateObject(reply, new GraphQLResponse<T>(mergeTargetOrNull), json_serializer_settings); }
        catch (Exception error)
        {
            Logging.Logger.LogError("PopulateObjectError: " + error.Message);
            if (mustBeWhole) throw;
        }
        return mergeTargetOrNull;
    }

    internal static string BodyOf(string graphql) => $"{{\"query\": \"{NormalizeQuery(graphql)}\"}}";

    static string NormalizeQuery(string query) =>
        Blanks().Replace(query.Replace("\r", "").Replace('\n', ' ').Replace('`', '"').Replace(@"\", @"\\").Replace("\"", "\\\""), " ");

    [GeneratedRegex(@"\s{2,}")]
    private static partial Regex Blanks();
}
