namespace Dunetrekka.Game;

sealed record GraphQLError(string? errorType, string? message);
