using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets the race's view look past its rover: down to where it will land, and up at its wheels when it lies on its back.</summary>
sealed class RaceLookout
{
    /// <summary>Metres.</summary>
    const float Deepest = 40, LeastWay = 6;

    /// <summary>
    /// Shares of the picture's height: the ground ahead should lie above the first, and the rover below the second. At the third,
    /// the driver's head is just below the panels.
    /// </summary>
    const float LowestGround = 0.16f, HighestRover = 0.76f, BelowThePanels = 0.775f;

    /// <summary>The share a second by which the view follows.</summary>
    const float Pace = 4;

    /// <summary>Kilometres an hour above which a rover tumbles rather than lies.</summary>
    const float Tumbling = 10;

    /// <summary>How far the roof points up, from 1 to −1, once the rover has turned over.</summary>
    const float Overturned = -0.3f;

    /// <summary>Seconds ahead.</summary>
    static readonly float[] probes = [0.5f, 0.85f, 1.2f];

    readonly List<RayHit> hits = [];
    bool isOnItsBack;

    /// <summary>Metres past a rover on its back at which the view looks.</summary>
    public Vector2 LeadOnItsBack { get; set; }

    public void Lead(CameraView view, RoverBlackBox rover)
    {
        var up = rover.Object.Up.Y;
        isOnItsBack = isOnItsBack ? up < 0 : up < Overturned && MathF.Abs(rover.RealSpeedGlobal.Value) < Tumbling;
        var height = view.Size * 2;
        var wanted = isOnItsBack ? LeadOnItsBack : new(0, -Drop(view, height, rover.BlackBoxRigidbody));
        var left = MathF.Exp(-Pace * App.Time.Delta);
        // The view lags behind a rover that rises.
        var lowest = view.Lag.Y - (BelowThePanels - view.Framing.Y) * height;
        view.Lead = new(float.Lerp(wanted.X, view.Lead.X, left), MathF.Max(float.Lerp(wanted.Y, view.Lead.Y, left), lowest));
    }

    /// <summary>Metres by which the view should look lower.</summary>
    float Drop(CameraView view, float height, Body rover)
    {
        var lacking = DepthAhead(rover.Position, rover.Velocity) - (view.Framing.Y - LowestGround) * height;
        return MathF.Max(MathF.Min(lacking, (HighestRover - view.Framing.Y) * height), 0);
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
