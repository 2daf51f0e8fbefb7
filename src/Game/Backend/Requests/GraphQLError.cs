using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <param name="path">The fields that lead to what failed.</param>
/// <param name="data">Services send texts or whole records here and as the info.</param>
sealed record GraphQLError(
    List<string>? path, [JsonConverter(typeof(JsonAsTextConverter))] string? data, string? errorType,
    [JsonConverter(typeof(JsonAsTextConverter))] string? errorInfo, List<GraphQLErrorLocation>? locations, string? message);
