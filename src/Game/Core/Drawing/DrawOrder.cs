namespace Dunetrekka.Game;

/// <summary>The sorting layers of the race's picture.</summary>
public static class DrawOrder
{
    public const string
        Sky = "Sky", Backdrop = "Backdrop", Decor = "Decor", Ground = "Ground", Edge = "Edge", Objects = "Objects", Rover = "Rover",
        Front = "Front", Labels = "Labels", Constructor = "Constructor", ConstructorDnD = "ConstructorDnD";

    /// <summary>Layers of the stack of planets.</summary>
    public const string
        MenuPlanetBackgroundToHide = "MenuPlanetBackgroundToHide", MenuPlanetBackground = "MenuPlanetBackground",
        MenuPlanetForeground = "MenuPlanetForeground", MenuPlanetHide = "MenuPlanetHide";

    /// <summary>All layers from back to front. What names no layer is drawn over the rover.</summary>
    public static readonly string[] All =
    [
        Sky, Backdrop, Decor, Ground, Edge, Objects, Rover, SortingLayers.Default, Front, Labels, Constructor,
        MenuPlanetBackgroundToHide, MenuPlanetBackground, MenuPlanetForeground, MenuPlanetHide, ConstructorDnD,
    ];
}
