namespace Dunetrekka.Game;

/// <summary>Something for the pilot to wear, as part of an offer.</summary>
public sealed record PilotSkin(string Id, Sprite Icon);
