using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>An item of a list drops into its place.</summary>
/// <param name="body">What moves and fades: a child that fills the item, whose own place belongs to the list.</param>
public sealed class AnimationItemListAppear(Rect body) : Component
{
    const float LockedAlpha = 0.9f;

    Sequence? appearing;

    public float DurationTime { get; init; } = 0.15f;
    public float StartFadeValue { get; init; }
    public float FinalFadeValue { get; init; } = 1;
    public Vector2 StartAnchorValue { get; init; } = new(0, 50);
    public Vector2 FinalAnchorValue { get; init; }
    public Ease AnimationEase { get; init; } = Ease.OutBack;

    /// <summary>Whether it stays a little faint after it has appeared.</summary>
    public bool Locked { get; set; }

    public Group CanvasGroup => body.Object.GetOrAdd<Group>();

    /// <summary>Hides the item at once, so that it does not show before its turn in a longer sequence.</summary>
    public Sequence Appear()
    {
        appearing?.Kill();
        return appearing = new Sequence()
            .Join(CanvasGroup.TweenAlpha(Alpha(Locked), DurationTime).From(StartFadeValue))
            .Join(body.TweenAnchoredPosition(FinalAnchorValue, DurationTime).From(StartAnchorValue).Eased(AnimationEase))
            .BoundTo(this);
    }

    /// <summary>Sets the look at once, and leaves <see cref="Locked"/> as it is.</summary>
    public void SetLockedState(bool value) => CanvasGroup.Alpha = Alpha(value);

    float Alpha(bool isLocked) => isLocked ? LockedAlpha : FinalFadeValue;
}
