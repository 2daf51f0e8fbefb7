using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Where the object is: metres in the world, canvas units in the interface, turns in degrees counter-clockwise.</summary>
public sealed partial class SceneObject
{
    Vector2 localPosition;
    float localRotation;
    Vector2 localScale = Vector2.One;
    Matrix3x2 toWorld = Matrix3x2.Identity;
    bool moved = true;

    public Vector2 LocalPosition
    {
        get => localPosition;
        set
        {
            PlaceLocally(value);
            Rect?.ReadBack();
        }
    }

    public float LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value) return;
            localRotation = value;
            MarkMoved();
        }
    }

    public Vector2 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value) return;
            localScale = value;
            MarkMoved();
        }
    }

    public Vector2 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.WorldToLocal(value);
    }

    /// <summary>Turn in the world, from 0 up to 360.</summary>
    public float Rotation
    {
        get => Angle.Positive(Parent is null ? localRotation : Parent.Rotation + (Parent.IsMirrored ? -localRotation : localRotation));
        set
        {
            if (Parent is null) LocalRotation = value;
            else LocalRotation = Parent.IsMirrored ? Parent.Rotation - value : value - Parent.Rotation;
        }
    }

    /// <summary>Scale in the world; exact as long as no turned object stands below an unevenly scaled one.</summary>
    public Vector2 Scale => Parent is null ? localScale : Parent.Scale * localScale;

    public Vector2 Right => Angle.Direction(Rotation);

    public Vector2 Up => Angle.Direction(Rotation + 90);

    public Matrix3x2 ToWorld
    {
        get
        {
            if (moved)
            {
                toWorld = Parent is null ? ToParent : ToParent * Parent.ToWorld;
                moved = false;
            }
            return toWorld;
        }
    }

    internal Matrix3x2 ToParent
    {
        get
        {
            var (sin, cos) = localRotation == 0 ? (0, 1) : MathF.SinCos(Angle.ToRadians(localRotation));
            return new(cos * localScale.X, sin * localScale.X, -sin * localScale.Y, cos * localScale.Y, localPosition.X, localPosition.Y);
        }
    }

    /// <summary>Rises whenever the object or one above it moved.</summary>
    public int PlacementVersion { get; private set; }

    bool IsMirrored => Scale is var scale && scale.X * scale.Y < 0;

    public Vector2 LocalToWorld(Vector2 point) => Vector2.Transform(point, ToWorld);

    /// <summary>A world point in this object's space; zero when the object is scaled to nothing.</summary>
    public Vector2 WorldToLocal(Vector2 point) =>
        Matrix3x2.Invert(ToWorld, out var inverse) ? Vector2.Transform(point, inverse) : Vector2.Zero;

    public Vector2 LocalToWorldDirection(Vector2 direction) => Angle.Rotate(direction, Rotation);

    public Vector2 WorldToLocalDirection(Vector2 direction) => Angle.Rotate(direction, -Rotation);

    internal void PlaceLocally(Vector2 position)
    {
        if (localPosition == position) return;
        localPosition = position;
        MarkMoved();
    }

    void MarkMoved()
    {
        PlacementVersion++;
        if (moved) return;
        moved = true;
        foreach (var child in children) child.MarkMoved();
    }
}
