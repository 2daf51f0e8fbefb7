namespace Dunetrekka.LocalCloud;

/// <summary>The disk doesn't let the services keep the players: it is full, locked or not there. Later it may.</summary>
public sealed class ProfilesOutOfReachException(Exception cause) : HttpRequestException($"The profiles can't be kept: {cause.Message}", cause);
