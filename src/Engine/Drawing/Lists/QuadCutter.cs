using System.Numerics;
using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>Cuts upright holes out of upright quads of one colour; other quads stay whole.</summary>
sealed class QuadCutter
{
    readonly List<Vertex> left = [];

    /// <returns>The quads that are left, until the next call.</returns>
    public ReadOnlySpan<Vertex> Cut(ReadOnlySpan<Vertex> quads, ReadOnlySpan<Bounds> holes)
    {
        left.Clear();
        for (; !quads.IsEmpty; quads = quads[4..])
        {
            var (first, last) = (quads[0].Position, quads[2].Position);
            var isUpright = quads[1].Position == new Vector2(last.X, first.Y) && quads[3].Position == new Vector2(first.X, last.Y);
            var isEven = quads[0].Tint == quads[1].Tint && quads[0].Tint == quads[2].Tint && quads[0].Tint == quads[3].Tint;
            if (isUpright && isEven) Keep(quads, new(Vector2.Min(first, last), Vector2.Max(first, last)), holes);
            else left.AddRange(quads[..4]);
        }
        return CollectionsMarshal.AsSpan(left);
    }

    void Keep(ReadOnlySpan<Vertex> quad, Bounds part, ReadOnlySpan<Bounds> holes)
    {
        if (part.Width <= 0 || part.Height <= 0) return;
        while (!holes.IsEmpty && !holes[0].Overlaps(part)) holes = holes[1..];
        var (min, max) = part;
        if (holes.IsEmpty)
        {
            left.AddRange(At(quad, new(min.X, max.Y)), At(quad, max), At(quad, new(max.X, min.Y)), At(quad, min));
            return;
        }
        var (from, to) = holes[0].Intersect(part);
        Keep(quad, new(min, new(max.X, from.Y)), holes[1..]);
        Keep(quad, new(new(min.X, to.Y), max), holes[1..]);
        Keep(quad, new(new(min.X, from.Y), new(from.X, to.Y)), holes[1..]);
        Keep(quad, new(new(to.X, from.Y), new(max.X, to.Y)), holes[1..]);
    }

    static Vertex At(ReadOnlySpan<Vertex> quad, Vector2 point)
    {
        var share = (point - quad[0].Position) / (quad[2].Position - quad[0].Position);
        var texture = quad[0].Texture + (quad[1].Texture - quad[0].Texture) * share.X + (quad[3].Texture - quad[0].Texture) * share.Y;
        return quad[0] with { Position = point, Texture = texture };
    }
}
