using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>One way of looking at the world, which a <see cref="CameraRig"/> can take up.</summary>
public sealed class CameraView
{
    Vector2 target;
    Vector2 follower;

    /// <summary>What the view follows; without it the view stays where it is.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>Half the height of the view, in metres.</summary>
    public float Size { get; set; } = 5;

    /// <summary>Where the target stands in the picture, from 0, 0 at the lower left to 1, 1 at the upper right.</summary>
    public Vector2 Framing { get; set; } = new(0.5f, 0.5f);

    /// <summary>Metres by which the picture looks past its target.</summary>
    public Vector2 Lead { get; set; }

    /// <summary>Seconds in which the view all but catches up with its target, sideways and upwards.</summary>
    public Vector2 Damping { get; set; }

    /// <summary>Corners of an area with upright ends that the picture doesn't leave; they may be changed at any time.</summary>
    public Vector2[] Limits { get; set; } = [];

    /// <summary>Metres over which the picture slows down before it stands at an end of the area.</summary>
    public float EaseIntoLimits { get; set; }

    /// <summary>How far the picture trembles, in metres.</summary>
    public float Shake { get; set; }

    /// <summary>Metres by which the target is ahead of the view, because of the <see cref="Damping"/>.</summary>
    public Vector2 Lag => target - follower;

    /// <summary>Puts the view right on its target.</summary>
    internal void Snap()
    {
        if (Target.IsAlive()) follower = target = Target.Position;
    }

    internal void Follow(float seconds)
    {
        if (!Target.IsAlive()) return;
        var position = Target.Position;
        follower = new(
            Follow(follower.X, target.X, position.X, Damping.X, seconds),
            Follow(follower.Y, target.Y, position.Y, Damping.Y, seconds));
        target = position;
    }

    /// <summary>The middle of the picture.</summary>
    internal Vector2 Center(float aspect)
    {
        var reach = new Vector2(Size * aspect, Size);
        return Confiner.Confine(follower + Lead + (new Vector2(0.5f) - Framing) * 2 * reach, reach, Limits, EaseIntoLimits);
    }

    // Solved for a target in steady motion, so that the distance kept doesn't tremble with the length of the frames.
    static float Follow(float follower, float from, float to, float damping, float seconds)
    {
        const float AllButThere = 4.6f;
        if (damping <= 0) return to;
        if (seconds <= 0) return follower;
        var rate = AllButThere / damping;
        var lag = (to - from) / (seconds * rate);
        return to - lag + (follower - from + lag) * MathF.Exp(-rate * seconds);
    }
}
