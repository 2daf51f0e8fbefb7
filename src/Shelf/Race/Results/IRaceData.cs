namespace Dunetrekka.Game;

/// <summary>The summary of a race.</summary>
public interface IRaceData;
