using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Something on a part that glows in the dark.</summary>
public sealed class LightBlueprint
{
    public Vector2 At { get; init; }

    /// <summary>As "#RRGGBB".</summary>
    public string Color { get; init; } = "#FFFFFF";

    /// <summary>Metres.</summary>
    public float Radius { get; init; } = 2.5f;

    public Light MakeLight() => new() { Color = Engine.Color.Hex(Color), Radius = Radius, Intensity = 0.35f };
}
