namespace Dunetrekka.Game;

class GraphQLErrorResponse
{
    public List<GraphQLError>? errors { get; set; }
}
