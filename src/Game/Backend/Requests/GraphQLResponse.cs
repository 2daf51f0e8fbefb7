namespace Dunetrekka.Game;

sealed class GraphQLResponse<T>(T? data) : GraphQLErrorResponse
{
    public T? data { get; set; } = data;
}
