using System.Numerics;
using static Dunetrekka.Game.VerticalParallaxLayer.LayerState;

namespace Dunetrekka.Game;

/// <summary>The planets one behind the other. Scrolling lets the one in front pass the viewer, while the next comes near.</summary>
public sealed partial class VerticalParallaxController : MBSingleton<VerticalParallaxController>
{
    /// <summary>In the units of scrolling.</summary>
    const float LayerHeight = 500, OverScroll = 200;

    const float AboveCamera = 1.7f;

    readonly List<VerticalParallaxLayer> layers = [];
    VerticalParallaxLayer? currentLayer;
    SceneObject stack = null!;
    Group pad = null!;
    Curve scrollLimitCurve = null!;
    float position, scrollLength, currentCoef;
    int floor;

    public event Action? OnScrollStart;

    /// <summary>Tells the planet in front.</summary>
    public event Action<GameLocationDataItem>? OnScrollEnd;

    public WorldText? InDevelopTextLink { get; private set; }

    static string CurrentPlanetID => CoreData.BasicUserProgress!.CurrentMission.Location.ID;

    public static Template GetTemplateByBiome(BiomeType biome) =>
        Planet.Find(biome.ToString().ToLowerInvariant()) is { } planet ? PlanetLayerTemplates.Of(planet) : PlanetLayerTemplates.Development;

    public void SetInDevelopTextLink(WorldText text) => InDevelopTextLink = text;

    /// <summary>Builds the layers anew, with the current mission's planet in front. Scrolling is locked afterwards.</summary>
    public void Init(IEnumerable<GameLocationDataItem> planets)
    {
        LockScroll();
        RemoveAllPlanets();
        SetPosition();
        SpawnPlanets(planets);
        InitPlanetsLayers();
        SetCurrentLayer();
        if (currentLayer is null) return;
        GenerateLimitCurve();
        currentLayer.Prev.Prev.SetState(BackgroundFromHide, 0);
        currentLayer.SetState(HideFromForeground, 0);
        currentLayer.Next.SetState(ForegroundFromBackground, 0);
        HandleUnwanted();
    }

    public void RemoveAllPlanets()
    {
        StopMoving();
        foreach (var layer in layers) layer.Object.Destroy();
        layers.Clear();
        currentLayer = null;
        InDevelopTextLink = null;
    }

    public void SetPosition() => stack.Position = CameraManager.MainCamera.Object.Position + new Vector2(0, AboveCamera);

    public void SpawnPlanets(IEnumerable<GameLocationDataItem> planets)
    {
        foreach (var planet in planets)
        {
            layers.Add(GetTemplateByBiome(planet.Biome).Instantiate<VerticalParallaxLayer>(stack));
            layers[^1].SetLocDataItem(planet);
        }
    }

    public void InitPlanetsLayers()
    {
        foreach (var layer in layers) layer.Init(layers);
    }

    public void SetCurrentLayer()
    {
        floor = IndexOf(CurrentPlanetID);
        currentLayer = layers.ElementAtOrDefault(floor);
        position = LayerHeight * floor;
        currentCoef = 0;
    }

    public void GenerateLimitCurve()
    {
        scrollLength = LayerHeight * (layers.Count - 1);
        scrollLimitCurve = scrollLength > 0
            ? Curve.Linear((-OverScroll, 0), (0, 1), (scrollLength, 1), (scrollLength + OverScroll, 0))
            : Curve.Linear((-OverScroll, 0), (0, 1), (OverScroll, 0));
    }

    /// <summary>Switches off all but the three layers that can be seen.</summary>
    public void HandleUnwanted()
    {
        foreach (var layer in layers)
            layer.Object.Active = layer == currentLayer || layer == currentLayer?.Next || layer == currentLayer?.Prev.Prev;
    }

    public void ProcessSwipeLayers(float coef)
    {
        HandleUnwanted();
        currentLayer?.SetState(HideFromForeground, position < 0 ? 1 : coef);
        currentLayer?.Prev.Prev.SetState(BackgroundFromHide, coef);
        currentLayer?.Next.SetState(ForegroundFromBackground, position > scrollLength ? 0 : coef);
    }

    /// <param name="delta">Positive goes back to earlier planets.</param>
    /// <param name="ignoreLimit">Isn't damped beyond the ends.</param>
    public void HandleScrollPositionByDelta(float delta, bool ignoreLimit)
    {
        if (currentLayer is not null) ScrollTo(position - (ignoreLimit ? delta : delta * scrollLimitCurve.At(position)));
    }

    protected override void OnCreated()
    {
        stack = new("Planets", Object);
        var canvas = this.AddChild<Canvas>("Pad").Scaled();
        canvas.SortingOrder = -1;
        pad = canvas.AddChild<NonDrawingGraphicUI>("Area").Stretch().Object.Add<Group>();
    }

    protected override void OnDisabled() => RemoveAllPlanets();

    int IndexOf(string planetID) => layers.FindIndex(layer => layer.GameLocDataItem.ID == planetID);

    void ScrollTo(float place)
    {
        position = Math.Clamp(place, -OverScroll, scrollLength + OverScroll);
        floor = (int)MathF.Floor(position / LayerHeight);
        currentLayer = layers[(floor + layers.Count) % layers.Count];
        currentCoef = position / LayerHeight - floor;
        ProcessSwipeLayers(currentCoef);
    }
}
