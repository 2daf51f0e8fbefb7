using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Draws a band along points of the world, in plain colour or with a sprite.</summary>
public sealed class LineRenderer : Renderer
{
    /// <summary>Half the way, in metres, over which the edge of a plain band fades.</summary>
    const float SoftEdge = 0.007f;

    readonly List<Vector2> points = [];
    readonly List<Cut> cuts = [];
    ushort[] triangles = [];
    Bounds bounds;

    /// <summary>In metres.</summary>
    public float Width { get; set; } = 0.1f;

    /// <summary>Colour at the last point; none is the same as at the first one.</summary>
    public Color? EndColor { get; set; }

    /// <summary>
    /// A pattern is repeated along the band, a whole number of times if that is closed; another sprite is stretched, and none draws
    /// plain colour.
    /// </summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Moves the sprite along the band, as a share of its length.</summary>
    public float TextureOffset { get; set; }

    /// <summary>Joins the last point with the first one.</summary>
    public bool IsClosed { get; set; }

    public IReadOnlyList<Vector2> Points => points;

    public override Bounds WorldBounds => bounds.Grow(Width);

    public void SetPoints(ReadOnlySpan<Vector2> newPoints)
    {
        points.Clear();
        points.AddRange(newPoints);
        bounds = Bounds.Of(newPoints);
    }

    public override void Draw(DrawList list, in DrawState place)
    {
        if (points.Count < 2 || Width <= 0 || Sprite is { Texture: null }) return;
        var length = MakeCuts();
        if (length <= 0) return;

        var soft = Math.Min(SoftEdge / (Width / 2), 1);
        ReadOnlySpan<float> across = Sprite is null ? [1 + soft, 1 - soft, soft - 1, -1 - soft] : [1, -1];
        var vertices = list.Mesh(place with { Texture = Sprite?.Texture }, cuts.Count * across.Length, Triangles(across.Length));
        var spriteLength = Sprite is { Texture.Repeats: true } ? Width * Sprite.Size.X / Sprite.Size.Y : length;
        if (IsClosed) spriteLength = length / MathF.Max(MathF.Round(length / spriteLength), 1);
        for (var i = 0; i < vertices.Length; i++)
        {
            var cut = cuts[i / across.Length];
            var side = across[i % across.Length];
            var tint = Math.Abs(side) > 1 ? 0 : Vertex.Pack(EndColor is { } end ? Color.Lerp(Color, end, cut.Way / length) : Color);
            var texturePoint = new Vector2(cut.Way / spriteLength + TextureOffset, (side + 1) / 2);
            vertices[i] = new(cut.Center + cut.Side * side, Sprite?.ToTexture(texturePoint) ?? default, tint, Effects);
        }
    }

    /// <summary>Cuts the band at every point, so that it keeps its width around the bend; returns its length.</summary>
    float MakeCuts()
    {
        const float SharpestMitre = 0.5f;
        cuts.Clear();
        var way = 0f;
        var count = IsClosed ? points.Count + 1 : points.Count;
        for (var i = 0; i < count; i++)
        {
            var point = points[i % points.Count];
            var (before, after) = (SideBetween(i - 1, i), SideBetween(i, i + 1));
            if (i > 0) way += Vector2.Distance(points[i - 1], point);

            var middle = Vector2.Normalize(before + after);
            var narrowing = Vector2.Dot(middle, after);
            if (narrowing > SharpestMitre) cuts.Add(new(point, middle * (Width / 2 / narrowing), way));
            else
            {
                cuts.Add(new(point, before * (Width / 2), way));
                cuts.Add(new(point, after * (Width / 2), way));
            }
        }
        return way;
    }

    /// <summary>Points to the left of the way from one point to another; beyond the ends the band goes straight on.</summary>
    Vector2 SideBetween(int from, int to)
    {
        if (!IsClosed) (from, to) = from < 0 ? (0, 1) : to == points.Count ? (to - 2, to - 1) : (from, to);
        var way = points[to % points.Count] - points[(from + points.Count) % points.Count];
        return way == Vector2.Zero ? Vector2.UnitY : Vector2.Normalize(new(-way.Y, way.X));
    }

    ReadOnlySpan<ushort> Triangles(int across)
    {
        var quads = (cuts.Count - 1) * (across - 1);
        if (triangles.Length < quads * 6) triangles = new ushort[quads * 12];
        for (var i = 0; i < quads; i++)
        {
            var first = i / (across - 1) * across + i % (across - 1);
            ReadOnlySpan<int> corners = [first, first + across, first + across + 1, first, first + across + 1, first + 1];
            for (var corner = 0; corner < 6; corner++) triangles[i * 6 + corner] = (ushort)corners[corner];
        }
        return triangles.AsSpan(0, quads * 6);
    }

    /// <summary>The band's cross-section at a point.</summary>
    /// <param name="Side">From the centre to the left edge.</param>
    /// <param name="Way">Along the band from its start.</param>
    readonly record struct Cut(Vector2 Center, Vector2 Side, float Way);
}
