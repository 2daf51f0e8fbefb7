using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Strokes of light run clockwise along the edges of its rectangle; no two borders are in step.</summary>
/// <remarks>Each stroke is anchored to the middle of its edge.</remarks>
public sealed class FourLineBorderAnimation(Rect upper, Rect right, Rect lower, Rect left) : Component
{
    const float AcrossSeconds = 1.5f, AcrossStretch = 15, UprightFrom = 1.7f, UprightSeconds = 2, UprightStretch = 10, RestSeconds = 0.5f;

    /// <summary>The share of its time in which a stroke grows.</summary>
    const float Growing = 0.25f;

    Sequence? loop;

    protected override void OnStart()
    {
        loop = new Sequence()
            .Insert(0, Stroke(upper, Vector2.UnitX, AcrossSeconds, AcrossStretch))
            .Insert(0, Stroke(lower, -Vector2.UnitX, AcrossSeconds, AcrossStretch))
            .Insert(UprightFrom, Stroke(right, -Vector2.UnitY, UprightSeconds, UprightStretch))
            .Insert(UprightFrom, Stroke(left, Vector2.UnitY, UprightSeconds, UprightStretch))
            .AppendInterval(RestSeconds);
        var phase = App.Random.NextSingle() * loop.Duration;
        loop.Looped().GoTo(phase);
    }

    protected override void OnEnabled() => loop?.Restart();

    protected override void OnDisabled() => loop?.Pause();

    protected override void OnDestroyed() => loop?.Kill();

    Sequence Stroke(Rect line, Vector2 direction, float seconds, float stretch)
    {
        var along = Vector2.Abs(direction);
        var point = Vector2.One - along;
        return new Sequence()
            .Join(Tween.Value(-0.5f, 0.5f, seconds, share => line.AnchoredPosition = direction * Object.Rect!.Size * share))
            .Join(line.Object.TweenScale(point + along * stretch, seconds * Growing).From(point))
            .Insert(seconds * Growing, line.Object.TweenScale(point, seconds * (1 - Growing)));
    }
}
