namespace Dunetrekka.Game;

/// <summary>The part that the upgrade window is about.</summary>
public sealed class ConstructorPartWindowConfig : BaseWindowConfig
{
    public required RoverModelElement ModelElement { get; init; }

    public UpgradeWindowState UpgradeWindowState { get; init; }

    /// <summary>Of the planet where the part is found, in the player's language.</summary>
    public string LocationName { get; init; } = "";
}

/// <summary>From where the window of a part was opened.</summary>
public enum UpgradeWindowState { Constructor, PlanetMenu }
