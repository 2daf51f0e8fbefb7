using System.Numerics;

namespace Dunetrekka.Game;

public sealed class BodyBlueprint
{
    public Vector2 At { get; init; }

    /// <summary>Degrees.</summary>
    public float Turn { get; init; }

    /// <summary>In kilograms for a part whose mass is 5; others have the same shares of theirs.</summary>
    public float Mass { get; init; }

    /// <summary>Measured from the body's middle; follows from the shapes unless it's said.</summary>
    public Vector2? CenterOfMass { get; init; }

    /// <summary>Square metres: how hard it is to turn at least, for each kilogram.</summary>
    public float Inertia { get; init; }

    public BodyLayer Layer { get; init; } = BodyLayer.Part;

    /// <summary>A further wheel whose rim is as fast as that of the main wheel.</summary>
    public bool Driven { get; init; }

    public ShapeBlueprint[] Shapes { get; init; } = [];

    /// <summary>The sides of the part by which neighbours hold on to this body.</summary>
    public string[] Connections { get; init; } = [];
}

/// <summary>What a body is to others that meet it, as the number of its objects' layer.</summary>
public enum BodyLayer
{
    WheelElement = LayerPresets.RoverPhysicWheelElements,
    Track = LayerPresets.RoverPhysicTracks,
    Fender = LayerPresets.RoverPhysicFender,
    Part = LayerPresets.RoverPhysicParts,
    Wheel = LayerPresets.RoverPhysicWheels,
    Pilot = LayerPresets.Hero,
}
