using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>One living particle, in the space that its system simulates in.</summary>
public struct Particle
{
    public Vector2 Position;
    public Vector2 Velocity;
    public float Rotation;
    public float Spin;
    public float Flutter;
    public float Age;
    public float Lifetime;
    public float StartSize;
    public Color StartColor;
    public Sprite Sprite;

    /// <summary>What a length of the settings measures for this particle.</summary>
    internal float Scale;

    // As it looks at its present age.
    internal float Size;
    internal Color Color;
}
