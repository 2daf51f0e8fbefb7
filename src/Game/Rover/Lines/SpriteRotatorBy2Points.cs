using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Lets what is drawn on its object reach from where that stood at first to another one, like a spring between two bodies. The
/// drawing fits as the two stand then.
/// </summary>
public sealed class SpriteRotatorBy2Points(SceneObject target) : Component, IBeforeDraw
{
    Vector2 start, rest;

    /// <summary>Whether the drawing lies along x, not along y.</summary>
    public bool XSize { get; init; }

    /// <summary>Multiplies the drawing's length.</summary>
    public float ScaleMultiplier { get; init; } = 1;

    /// <summary>Multiplies the drawing's thickness, by the metres between the two objects.</summary>
    public Curve? Deformation { get; init; }

    /// <summary>Whether the object moves to the middle between the two.</summary>
    public bool TranslateObject { get; init; }

    public Vector2 PositionOffset { get; init; }

    /// <summary>Degrees.</summary>
    public float RotationOffset { get; init; }

    Vector2 Way => Object.Parent!.WorldToLocal(target.Position) - start;

    public void BeforeDraw()
    {
        var way = Way;
        Object.LocalPosition = start + PositionOffset + (TranslateObject ? way / 2 : default);
        Object.LocalRotation = Angle.Between(Angle.Of(rest), Angle.Of(way)) + RotationOffset;
        var length = way.Length() / rest.Length() * ScaleMultiplier;
        var thickness = Deformation?.At(way.Length()) ?? 1;
        Object.LocalScale = XSize ? new(length, thickness) : new(thickness, length);
    }

    protected override void OnCreated()
    {
        start = Object.LocalPosition;
        rest = Way;
    }
}
