using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lowers the race's view, so that a landing or the floor of a drop is seen in time.</summary>
sealed class DropLookout
{
    /// <summary>Metres.</summary>
    const float Deepest = 40, LeastWay = 6;

    /// <summary>Shares of the picture's height: the ground ahead should lie above the first, and the rover stays below the second.</summary>
    const float LowestGround = 0.16f, HighestRover = 0.76f;

    /// <summary>The share a second by which the view follows.</summary>
    const float Pace = 4;

    /// <summary>Seconds ahead.</summary>
    static readonly float[] probes = [0.5f, 0.85f, 1.2f];

    readonly List<RayHit> hits = [];

    public void Lead(CameraView view, Body rover)
    {
        var height = view.Size * 2;
        var lacking = DepthAhead(rover.Position, rover.Velocity) - (view.Framing.Y - LowestGround) * height;
        var wanted = MathF.Max(MathF.Min(lacking, (HighestRover - view.Framing.Y) * height), 0);
        view.Lead = new(0, float.Lerp(-wanted, view.Lead.Y, MathF.Exp(-Pace * App.Time.Delta)));
    }

    /// <summary>Metres from a rover down to the highest ground ahead of it, so that a narrow gap doesn't count.</summary>
    float DepthAhead(Vector2 place, Vector2 velocity)
    {
        var depth = Deepest;
        foreach (var seconds in probes)
        {
            var from = place + new Vector2(MathF.CopySign(MathF.Max(MathF.Abs(velocity.X), LeastWay), velocity.X + 1) * seconds, 0);
            App.Physics.RayCast(from, -Vector2.UnitY, hits, Deepest, TouchingLayers.GroundAndWater);
            // Within a hill nothing is met.
            depth = MathF.Min(depth, hits.Count > 0 ? hits[0].Distance : 0);
        }
        return depth;
    }
}
