namespace Dunetrekka.Game;

/// <summary>Names the planet for <see cref="UiWindows.PlanetInfo"/>.</summary>
public sealed class PlanetInfoConfig : BaseWindowConfig
{
    public required string LocationID { get; init; }
}
