namespace Dunetrekka.Game;

/// <summary>Puts the stack of planets up, as far as the first one that is under construction.</summary>
public sealed class LoadPlanetParallaxObject : BaseCommand
{
    protected override void ExecInternal()
    {
        var planets = GameLocationsManager.Instance.GetAllSortedLocations();
        var last = planets.FindIndex(planet => planet.Biome == BiomeType.InDevelop);
        var resources = ResourcesManager.Instance;
        var stack = resources.PlanetParallaxObjectInstance ??= resources.LoadMenuPlanetSync().Instantiate();
        stack.Get<VerticalParallaxController>()!.Init(last < 0 ? planets : planets[..(last + 1)]);
        NotifyComplete();
    }
}

/// <summary>Moves nothing, and lets its queue go on.</summary>
public sealed class MovePlanetParallaxToNextLocationCommand : BaseCommand
{
    protected override void ExecInternal() => NotifyComplete();
}

public sealed class DestroyPlanetParallaxObjectCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        ResourcesManager.Instance.PlanetParallaxObjectInstance?.DestroyNow();
        NotifyComplete();
    }
}

public static class PlanetStack
{
    const string MenuPlanetPath = "MenuPlanets/VerticalPlanetsParallax";

    public static Template LoadMenuPlanetSync(this ResourcesManager _) => new(MenuPlanetPath, root => root.Add<VerticalParallaxController>());
}
