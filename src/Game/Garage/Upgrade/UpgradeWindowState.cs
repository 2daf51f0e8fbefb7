namespace Dunetrekka.Game;

/// <summary>From where the window of a part was opened.</summary>
public enum UpgradeWindowState { Constructor, PlanetMenu }
