namespace Dunetrekka.Game;

/// <summary>Tells whether a reward brings the star pass.</summary>
public sealed record StarPassUIAdapter(bool Activated);
