using System.Numerics;

namespace Dunetrekka.Game;

public sealed class BodyBlueprint
{
    public Vector2 At { get; init; }

    /// <summary>Degrees.</summary>
    public float Turn { get; init; }

    /// <summary>In kilograms, with the part's mass at 5.</summary>
    public float Mass { get; init; }

    public BodyLayer Layer { get; init; } = BodyLayer.Part;

    public ShapeBlueprint[] Shapes { get; init; } = [];

    /// <summary>The sides of the part by which neighbours hold on to this body.</summary>
    public string[] Connections { get; init; } = [];
}
