using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>A picture, or a part of one, ready to be drawn. Its size is known at once, its pixels may arrive later.</summary>
public sealed class Sprite(string name, Vector2 size)
{
    /// <summary>Art units in a metre of the world; in the interface an art unit is a canvas unit.</summary>
    public const float UnitsPerMetre = 100;

    public string Name => name;

    /// <summary>In art units.</summary>
    public Vector2 Size => size;

    /// <summary>The point that lies on the object's position, as a share of the size from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>What stays unstretched at the edges when the picture is drawn sliced.</summary>
    public Margins Slice { get; init; }

    public Texture? Texture { get; internal set; }

    /// <summary>How much larger than its own size it can be shown and stay sharp.</summary>
    internal float Detail { get; set; } = float.PositiveInfinity;

    /// <summary>The part of the picture that has pixels, as a share of its size from the lower left corner; the rest is clear.</summary>
    public Bounds Covered { get; internal set; } = new(Vector2.Zero, Vector2.One);

    /// <summary>
    /// How high the pixels of a pattern reach, in columns from left to right, as shares of its height; what lies above is clear.
    /// None before they arrive.
    /// </summary>
    public float[] Skyline { get; internal set; } = [];

    /// <summary>How high a pattern lets nothing show through, in the columns of <see cref="Skyline"/>.</summary>
    public float[] SolidLine { get; internal set; } = [];

    /// <summary>A rectangle around the middle in which nothing shows through, if there is one; measured like <see cref="Covered"/>.</summary>
    internal Bounds? Solid { get; set; }

    /// <summary>Texture coordinates of the covered part's upper left and lower right corner.</summary>
    public (Vector2 TopLeft, Vector2 BottomRight) Area { get; internal set; } = (Vector2.Zero, Vector2.One);

    /// <summary>A sprite that shows a whole texture, for example what a camera has drawn.</summary>
    public static Sprite Of(Texture texture) => new("texture", new(texture.Width, texture.Height)) { Texture = texture };

    /// <summary>The texture coordinates of a point given as a share of the picture from its lower left corner.</summary>
    public Vector2 ToTexture(Vector2 point)
    {
        var share = (point - Covered.Min) / Covered.Size;
        return Area.TopLeft + new Vector2(share.X, 1 - share.Y) * (Area.BottomRight - Area.TopLeft);
    }

    public override string ToString() => name;
}
