using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How a part stands on the grid: mirrored from left to right, then turned, then put in its place.</summary>
/// <param name="Rotation">Degrees.</param>
public readonly record struct PartPose(Vector2 Position, int Rotation, bool IsMirrored)
{
    public Vector2 Scale => new(IsMirrored ? -1 : 1, 1);

    /// <summary>Where a point of the part lies on the grid.</summary>
    public Vector2 ToGrid(Vector2 point) => Position + Turn(point * Scale, Rotation);

    public Vector2 ToPart(Vector2 place) => Turn(place - Position, -Rotation) * Scale;

    /// <summary>Lets an object stand so within its parent.</summary>
    public void ApplyTo(SceneObject thing)
    {
        thing.LocalPosition = Position;
        thing.LocalRotation = Rotation;
        thing.LocalScale = Scale;
    }

    /// <summary>Quarter turns are exact, so that no number of them leads off the lattice.</summary>
    public static Vector2 Turn(Vector2 way, int degrees) => (degrees % 360) switch
    {
        0 => way,
        90 or -270 => new(-way.Y, way.X),
        180 or -180 => -way,
        270 or -90 => new(way.Y, -way.X),
        _ => Angle.Rotate(way, degrees),
    };
}
