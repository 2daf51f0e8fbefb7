using System.Numerics;

namespace Dunetrekka.Engine;

static class Quad
{
    /// <summary>
    /// Fills the four vertices of an upright rectangle in an object's space; texture coordinates are of its upper left and lower
    /// right corner.
    /// </summary>
    public static void Fill(
        Span<Vertex> quad, Bounds area, in Matrix3x2 toWorld, Vector2 topLeft, Vector2 bottomRight, uint tint, Effects effects = default)
    {
        var corner = Vector2.Transform(new(area.Min.X, area.Max.Y), toWorld);
        var right = new Vector2(toWorld.M11, toWorld.M12) * area.Width;
        var down = new Vector2(toWorld.M21, toWorld.M22) * -area.Height;
        quad[3] = new(corner + down, new(topLeft.X, bottomRight.Y), tint, effects);
        quad[2] = new(corner + right + down, bottomRight, tint, effects);
        quad[1] = new(corner + right, new(bottomRight.X, topLeft.Y), tint, effects);
        quad[0] = new(corner, topLeft, tint, effects);
    }
}
