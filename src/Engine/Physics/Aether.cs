global using Aether = nkast.Aether.Physics2D.Dynamics;
global using AetherJoints = nkast.Aether.Physics2D.Dynamics.Joints;
global using AetherVector = nkast.Aether.Physics2D.Common.Vector2;

using System.Numerics;
using nkast.Aether.Physics2D.Common;
using Vector2 = System.Numerics.Vector2;

namespace Dunetrekka.Engine;

static class AetherExtensions
{
    public static Vector2 ToEngine(this AetherVector vector) => new(vector.X, vector.Y);

    public static AetherVector ToAether(this Vector2 vector) => new(vector.X, vector.Y);

    /// <summary>Points carried over into a body's space.</summary>
    public static Vertices ToVertices(this ReadOnlySpan<Vector2> points, Matrix3x2 toBody)
    {
        var vertices = new Vertices(points.Length);
        foreach (var point in points) vertices.Add(Vector2.Transform(point, toBody).ToAether());
        return vertices;
    }

    /// <summary>Puts a body elsewhere and wakes it and whatever it touched.</summary>
    public static void Place(this Aether.Body body, Pose pose)
    {
        body.SetTransform(pose.Position.ToAether(), pose.Radians);
        body.Wake();
    }

    /// <summary>Wakes a body and whatever it touches.</summary>
    public static void Wake(this Aether.Body body)
    {
        body.Awake = true;
        for (var contact = body.ContactList; contact is not null; contact = contact.Next) contact.Other.Awake = true;
    }
}
