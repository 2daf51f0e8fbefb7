using System.Numerics;

namespace Dunetrekka.Game;

public static class GraphicsExt
{
    /// <summary>
    /// The sprite's place in its texture: smallest and largest u, smallest and largest v. It changes when pictures are drawn
    /// anew, as for another window size.
    /// </summary>
    public static Vector4 GetAtlasedUV(this Sprite sprite)
    {
        var (a, b) = (sprite.ToTexture(Vector2.Zero), sprite.ToTexture(Vector2.One));
        var (min, max) = (Vector2.Min(a, b), Vector2.Max(a, b));
        return new(min.X, max.X, min.Y, max.Y);
    }

    /// <summary>Its lower left corner as seen from its pivot, and its size, in metres.</summary>
    public static Vector4 GetArea(this Sprite sprite)
    {
        var size = sprite.Size / Sprite.UnitsPerMetre;
        return new(-sprite.Pivot * size, size.X, size.Y);
    }

    public static void SetAlpha(this Graphic graphic, float alpha) => graphic.Color = graphic.Color.WithAlpha(alpha);

    public static float GetAlpha(this Graphic graphic) => graphic.Color.A;
}
