namespace Dunetrekka.Game;

/// <summary>Where in the text of a request an error lies.</summary>
sealed record GraphQLErrorLocation(int line, int column, string? sourceName);
