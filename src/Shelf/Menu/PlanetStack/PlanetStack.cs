namespace Dunetrekka.Game;

public static class PlanetStack
{
    const string MenuPlanetPath = "MenuPlanets/VerticalPlanetsParallax";

    public static Template LoadMenuPlanetSync(this ResourcesManager _) => new(MenuPlanetPath, root => root.Add<VerticalParallaxController>());
}
