namespace Dunetrekka.Game;

/// <summary>Clothes for the pilot in a reward.</summary>
public sealed record SkinUIAdapter(RoverPilotSkinDataItem DataItem);
