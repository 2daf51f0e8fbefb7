using Newtonsoft.Json;

namespace Dunetrekka.Game;

sealed class GraphQLResponse<T>(T? data) : GraphQLErrorResponse
{
    public T? data { get; set; } = data;
}

class GraphQLErrorResponse
{
    public List<GraphQLError>? errors { get; set; }
}

/// <param name="path">The fields that lead to what failed.</param>
/// <param name="data">Services send texts or whole records here and as the info.</param>
sealed record GraphQLError(
    List<string>? path, [JsonConverter(typeof(JsonAsTextConverter))] string? data, string? errorType,
    [JsonConverter(typeof(JsonAsTextConverter))] string? errorInfo, List<GraphQLErrorLocation>? locations, string? message);

/// <summary>Where in the text of a request an error lies.</summary>
sealed record GraphQLErrorLocation(int line, int column, string? sourceName);
