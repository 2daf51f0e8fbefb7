namespace Dunetrekka.Engine;

/// <summary>What a collider's surface is like. Effects may tell surfaces apart by the material itself.</summary>
public sealed class PhysicsMaterial(string name, float friction = PhysicsMaterial.DefaultFriction, float bounce = 0)
{
    const float DefaultFriction = 0.4f;

    internal static readonly PhysicsMaterial Default = new("default");

    public string Name => name;

    /// <summary>From 0, ice, to 1 and above, rubber. Two surfaces that touch share the geometric mean.</summary>
    public float Friction => friction;

    /// <summary>Share of the speed that is left after an impact; the livelier of two surfaces decides.</summary>
    public float Bounce => bounce;

    public override string ToString() => name;
}
