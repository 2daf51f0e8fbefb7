using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A planet of the stack. Every look is a way from one value to another, of which the share coef is done.</summary>
/// <param name="renderers">What pales in the distance.</param>
/// <param name="parallaxObjects">They spread as the planet comes near.</param>
public sealed class VerticalParallaxLayer(
    List<Renderer> renderers, SpriteRenderer[] foregroundAtmosphere, SceneObject objectsParent, SceneObject[] parallaxObjects,
    Curve moveObjectsParentCurve) : Component
{
    const float FarScale = 0.2f, FarY = 3, NearScale = 1.7f, NearY = -8, FarSpread = 0.8f, NearSpread = 1.3f, NearForeground = 2;

    /// <summary>Its values are _BlendColorIntensive and _BackgroundAtmosphereIntensive. From afar all planets look alike.</summary>
    readonly Shader veil = new("planet veil", """
        void main()
        {
            vec4 color = picture() * tint;
            vec3 hazy = mix(color.rgb, vec3(0.24, 0.3, 0.55) * color.a, 0.45 * values[0].y);
            gl_FragColor = vec4(mix(hazy, vec3(0.72, 0.79, 0.94) * color.a, values[0].x), color.a);
        }
        """, valueCount: 1);

    Vector2[] cachedPositions = [];
    float foregroundY;

    public enum LayerState
    {
        BackgroundFromForeground, ForegroundFromBackground, HideFromForeground, ForegroundFromHide, BackgroundFromHide, HideFromBackground,
    }

    public SceneObject? ForegroundObject { get; init; }

    public WorldText? InDevelopText { get; init; }

    public VerticalParallaxLayer Next { get; private set; } = null!;

    public VerticalParallaxLayer Prev { get; private set; } = null!;

    public GameLocationDataItem GameLocDataItem { get; private set; } = null!;

    public void SetLocDataItem(GameLocationDataItem location) => GameLocDataItem = location;

    /// <summary>Finds its neighbours in the ring of all layers.</summary>
    public void Init(List<VerticalParallaxLayer> layers)
    {
        var place = layers.IndexOf(this);
        Next = layers[(place + 1) % layers.Count];
        Prev = layers[(place + layers.Count - 1) % layers.Count];
        if (InDevelopText is not null) Object.GetAbove<VerticalParallaxController>()!.SetInDevelopTextLink(InDevelopText);
    }

    public void SetState(LayerState targetState, float coef)
    {
        if (targetState == LayerState.ForegroundFromBackground) EnableLayerObjects();
        var look = LookOf(targetState);
        ChangeLayerInRenderers(look.SortingLayer);
        SetLayerScale(look.Scale.From, look.Scale.To, coef);
        MoveLayerY(look.Y.From, look.Y.To, coef);
        ChangeWhitescale(look.White.From, look.White.To, coef);
        ChangeBackgroundAlphaInAtmosphere(look.Haze.From, look.Haze.To, coef);
        ChangeForegroundAlphaInAtmosphere(look.Glow.From, look.Glow.To, coef);
        MoveObjectsParentY(look.Sunk.From, look.Sunk.To, coef);
        if (look.Foreground is var (fromDepth, toDepth)) MoveForegroundY(fromDepth * foregroundY, toDepth * foregroundY, coef);
        if (look.Spread is not var (from, to)) return;
        for (var i = 0; i < parallaxObjects.Length; i++)
            parallaxObjects[i].LocalPosition = cachedPositions[i] * new Vector2(Between(from, to, coef), 1);
    }

    public void EnableLayerObjects()
    {
        foreach (var thing in parallaxObjects) thing.Active = true;
    }

    public void ChangeLayerInRenderers(string layerName)
    {
        foreach (var renderer in renderers) renderer.SortingLayer = layerName;
        foreach (var renderer in foregroundAtmosphere) renderer.SortingLayer = layerName;
    }

    public void SetLayerScale(float from, float to, float coef) => Object.LocalScale = new(Between(from, to, coef));

    public void MoveLayerY(float from, float to, float coef) => Object.LocalPosition = new(0, Between(from, to, coef));

    public void ChangeWhitescale(float from, float to, float coef) => veil.Values[0].X = MathF.Pow(Between(from, to, coef), 3);

    public void ChangeBackgroundAlphaInAtmosphere(float from, float to, float coef) => veil.Values[0].Y = Between(from, to, coef);

    public void ChangeForegroundAlphaInAtmosphere(float from, float to, float coef)
    {
        foreach (var renderer in foregroundAtmosphere) renderer.Color = renderer.Color.WithAlpha(Between(from, to, coef));
    }

    public void MoveObjectsParentY(float from, float to, float coef) =>
        objectsParent.LocalPosition = objectsParent.LocalPosition with { Y = moveObjectsParentCurve.At(Between(from, to, coef)) };

    public void MoveForegroundY(float from, float to, float coef) => ForegroundObject?.LocalPosition = new(0, Between(from, to, coef));

    protected override void OnCreated()
    {
        cachedPositions = [.. parallaxObjects.Select(thing => thing.LocalPosition)];
        foregroundY = ForegroundObject?.LocalPosition.Y ?? 0;
        foreach (var renderer in renderers) renderer.Shader = veil;
    }

    static float Between(float from, float to, float coef) => float.Lerp(from, to, Math.Clamp(coef, 0, 1));

    static Look LookOf(LayerState state) => state switch
    {
        LayerState.BackgroundFromForeground =>
            new(DrawOrder.MenuPlanetBackground, (1, FarScale), (0, FarY), (0, 1), (0, 1), (0, 1), (0, 1), (1, FarSpread), (1, FarSpread)),
        LayerState.ForegroundFromBackground =>
            new(DrawOrder.MenuPlanetForeground, (FarScale, 1), (FarY, 0), (1, 0), (1, 0), (1, 0), (1, 0), (FarSpread, 1), (FarSpread, 1)),
        LayerState.HideFromForeground =>
            new(DrawOrder.MenuPlanetHide, (1, NearScale), (0, NearY), (0, 0), (0, 1), (0, 0), (0, 1), (1, NearForeground), (1, NearSpread)),
        LayerState.ForegroundFromHide =>
            new(DrawOrder.MenuPlanetForeground, (NearScale, 1), (NearY, 0), (0, 0), (0, 1), (0, 0), (1, 0),
                (NearForeground, 1), (NearSpread, 1)),
        LayerState.BackgroundFromHide =>
            new(DrawOrder.MenuPlanetBackground, (0, FarScale), (2.5f, FarY), (1, 1), (1, 1), (0, 1), (1, 1), (1, FarSpread), (1, FarSpread)),
        _ => new(DrawOrder.MenuPlanetBackgroundToHide, (FarScale, 0), (FarY, 0), (1, 1), (1, 1), (1, 0), (0, 0), null, null),
    };

    /// <param name="Foreground">Like <paramref name="Spread"/> a share of the place at rest; none leaves things where they are.</param>
    readonly record struct Look(
        string SortingLayer, (float From, float To) Scale, (float From, float To) Y, (float From, float To) White, (float From, float To) Haze,
        (float From, float To) Glow, (float From, float To) Sunk, (float From, float To)? Foreground, (float From, float To)? Spread);
}
