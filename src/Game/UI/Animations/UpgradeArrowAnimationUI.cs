using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The small arrow that hops while something can be upgraded.</summary>
public sealed class UpgradeArrowAnimationUI(Rect arrow) : Component
{
    /// <summary>Falls, rebounds a little and lands.</summary>
    static readonly Curve Fall = new(new(0, 0, 0, 0), new(0.6f, 1, 3.3f, -1.5f), new(1, 1, 1.5f, 0));

    public float ArrowMovementY { get; init; } = 16;
    public float ArrowAnimCycleTime { get; init; } = 0.4f;
    public float ArrowCycleDelay { get; init; } = 0.3f;
    public Vector2 ArrowScaleOnTop { get; init; } = new(0.95f, 1.1f);
    public Vector2 ArrowScaleOnDown { get; init; } = Vector2.One;
    public Ease ArrowScaleEase { get; init; } = Ease.OutQuad;
    public Ease ArrowMoveUpEase { get; init; } = Ease.InQuad;
    public Ease ArrowMoveDownEase { get; init; } = Fall;

    /// <summary>One hop from where the arrow stands now, and the pause after it.</summary>
    public Sequence GetArrowPointerAnimation()
    {
        var ground = arrow.AnchoredPosition.Y;
        return new Sequence()
            .Append(arrow.TweenAnchoredY(ground + ArrowMovementY, ArrowAnimCycleTime).Eased(ArrowMoveUpEase))
            .Join(arrow.Object.TweenScale(ArrowScaleOnTop, ArrowAnimCycleTime).Eased(ArrowScaleEase))
            .Append(arrow.TweenAnchoredY(ground, ArrowAnimCycleTime).Eased(ArrowMoveDownEase))
            .Join(arrow.Object.TweenScale(ArrowScaleOnDown, ArrowAnimCycleTime).Eased(ArrowScaleEase))
            .AppendInterval(ArrowCycleDelay);
    }
}
