namespace Dunetrekka.Game;

/// <summary>A planet that a reward opens.</summary>
public sealed record LocationUIAdapter(string ID = "");
