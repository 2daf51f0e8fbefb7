using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Ground that doesn't rest on the ground: a ceiling, an island or an overhang.</summary>
public sealed class Rock : Component
{
    /// <summary>It lies behind the ground, into which it may reach.</summary>
    const int SoilOrder = -8, EdgeOrder = -4;

    readonly Planet planet;
    readonly Vector2[] top, underside;
    readonly Soil soil;
    readonly Lining? lining;

    Rock(Planet planet, Vector2[] top, Vector2[] underside, Soil soil, Lining? lining)
    {
        this.planet = planet;
        this.top = top;
        this.underside = underside;
        this.soil = soil;
        this.lining = lining;
    }

    /// <summary>Opens like a funnel at both ends, and reaches higher than any view.</summary>
    public static Rock Ceiling(Planet planet, Vector2[] corners, Lining? lining)
    {
        const float Height = 60;
        var lip = new Vector2(1.6f, 1.3f);
        var face = new Vector2(3, 6);
        var roof = corners.Max(corner => corner.Y) + Height;
        var first = corners[0];
        var last = corners[^1];
        var back = new Vector2(-1, 1);
        var outline = new Surface(
            [new(first.X - face.X, roof), first + face * back, first + lip * back, .. corners,
             last + lip, last + face, new(last.X + face.X, roof)], 0, 0);
        var line = Strip.Divide(outline.Points);
        return new(planet, [line[0], line[^1]], line, new(planet, line, _ => roof), lining);
    }

    public static Rock Island(Planet planet, Vector2[] corners, float thickness, Lining? lining)
    {
        const float Bumps = 0.25f, BumpLength = 1.7f;
        var line = Strip.Divide(new Surface(corners, 0, 0).Points);
        return new(planet, line, [.. line.Select(point => point with { Y = Below(point) })], new(planet, line, Below), lining);

        float Below(Vector2 point)
        {
            var toEnd = 1 - Math.Clamp(MathF.Min(point.X - line[0].X, line[^1].X - point.X) / thickness, 0, 1);
            return point.Y - thickness * MathF.Sqrt(1 - toEnd * toEnd) * (1 - Bumps * Noise.Perlin(point.X / BumpLength, 0.5f));
        }
    }

    /// <summary>Whether corners can be one side of a rock.</summary>
    public static bool LeadsOn(Vector2[] corners) =>
        corners.Length > 1 && corners.Zip(corners.Skip(1)).All(edge => edge.First.X < edge.Second.X);

    protected override void OnCreated()
    {
        Object.Layer = planet.GroundLayer;
        Object.Add(new ChainCollider { Points = top, Material = planet.Ground });
        new SceneObject("Underside", Object) { Layer = Object.Layer, Tag = LayerHelper.UndersideTag }
            .Add(new ChainCollider { Points = underside, Material = planet.Ground });

        var picture = new SceneObject("Picture", Object);
        soil.AddTo(picture, SoilOrder);
        var edge = lining is { } own ? $"world/patches/{own.ToString().ToLowerInvariant()}" : planet.Art("ceiling_edge");
        GroundEdge.Add(picture, edge, [.. underside.Reverse()], DrawOrder.Ground, EdgeOrder);
        GroundEdge.Add(picture, planet.Art("ground_edge"), top, DrawOrder.Edge, EdgeOrder);
        // A ceiling's top is only the straight line between the ends of its underside.
        Object.ShowOnMinimap(top.Length == 2 ? MinimapShapeKind.Ceiling : MinimapShapeKind.Ground, [.. top, .. underside[1..^1].Reverse()]);
    }
}

/// <summary>What the underside of a rock shows instead of its planet's edge.</summary>
public enum Lining
{
    Thorns,
    Pipes,
}
