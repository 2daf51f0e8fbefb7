using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A group of a part's drawing. All groups lie in the same frame, so that at rest they need no place of their own.</summary>
public sealed class PictureBlueprint
{
    /// <summary>Names the drawing itself instead of one of its groups.</summary>
    public const string Whole = "whole";

    /// <summary>Is the driver, in his place among a cockpit's pictures.</summary>
    public const string Pilot = "pilot";

    /// <summary>The body that carries it.</summary>
    public string On { get; init; } = PartBlueprint.MainBody;

    /// <summary>What it turns about when it moves by itself; otherwise the middle of its body.</summary>
    public Vector2? At { get; init; }

    /// <summary>A body that the picture reaches to from there, as a spring does.</summary>
    public string? To { get; init; }

    public PictureShown Shown { get; init; }

    public bool IsShownAtRest => Shown is PictureShown.AtRest or PictureShown.WithoutExtra;
}

/// <summary>When a picture can be seen. What isn't there at rest is a drawing of its own, "nitro_broken" beside "nitro".</summary>
public enum PictureShown
{
    AtRest,
    WithExtra,

    /// <summary>There at rest, until the player has the extra.</summary>
    WithoutExtra,
    Later,
}
