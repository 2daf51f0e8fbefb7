using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Shows a sprite in the world, its pivot on the object's position.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? Sprite { get; set; }

    public SpriteFit Fit { get; set; }

    /// <summary>In metres before the object's scale; none is the sprite's own size.</summary>
    public Vector2? Size { get; set; }

    /// <summary>Mirrors the picture from left to right, about its pivot.</summary>
    public bool IsFlippedX { get; set; }

    public bool IsFlippedY { get; set; }

    /// <summary>Adds its light to what lies below.</summary>
    public bool Additive { get; set; }

    public override Bounds WorldBounds => Sprite is null ? default : Area.Transform(ToWorld);

    public override void Draw(DrawList list, in DrawState place)
    {
        if (Sprite is not null) list.Add(place, Sprite, Area, ToWorld, Color, Effects, Fit, Sprite.UnitsPerMetre, Additive);
    }

    Bounds Area
    {
        get
        {
            var size = Size ?? Sprite!.Size / Sprite.UnitsPerMetre;
            var min = -Sprite!.Pivot * size;
            return new(min, min + size);
        }
    }

    Matrix3x2 ToWorld =>
        IsFlippedX || IsFlippedY ? Matrix3x2.CreateScale(IsFlippedX ? -1 : 1, IsFlippedY ? -1 : 1) * Object.ToWorld : Object.ToWorld;
}
