using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How one sound is played.</summary>
public readonly record struct AudioClipConfig()
{
    public const int AnyVariant = -1;

    /// <summary>A share of the clip's own volume; more than 1 counts as 1.</summary>
    public float Volume { get; init; } = 1;

    /// <summary>The number of the clip's variant to play.</summary>
    public int ClipListIndex { get; init; } = AnyVariant;

    /// <summary>The point of the world that it comes from.</summary>
    public Vector2? GlobalPosition { get; init; }
}
