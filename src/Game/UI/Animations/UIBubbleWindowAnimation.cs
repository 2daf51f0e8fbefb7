using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The content pops out of one point, which is where the arrow of a bubble points, and back into it.</summary>
public sealed class UIBubbleWindowAnimation : UiViewAnimation
{
    /// <summary>0 when closed and 1 when open; the eases swing beyond both.</summary>
    float growth = 1;

    Vector2 shift;

    public Ease OpenEase { get; init; } = Ease.OutBack;
    public Ease CloseEase { get; init; } = Ease.InBack;
    public bool IgnoreTimeScale { get; init; } = true;
    public Vector2 InitScale { get; init; } = new(0.5f);
    public float InitAlpha { get; init; } = 0.5f;

    /// <summary>The way from the point that it grows out of to the pivot of the content at rest.</summary>
    public Vector2 ScaleMoveCompensationVector { get; set; }

    /// <summary>Whether <see cref="ScaleMoveCompensationVector"/> is measured in the parent, and not on the screen.</summary>
    public bool IsLocalMove { get; set; }

    /// <summary>A note for the owner; no motion reads it.</summary>
    public Vector2 MoveTarget { get; set; }

    public Group WindowCanvas { get => field ?? Object.GetOrAdd<Group>(); init; }

    /// <summary>The view counts as open as soon as it begins to grow.</summary>
    public override void StartOpenAnimation()
    {
        Show(0);
        GrowTo(1, OpenAnimationTime, OpenEase);
        RaiseOpenAnimation();
    }

    public override void StartCloseAnimation() => GrowTo(0, CloseAnimationTime, CloseEase).OnComplete(RaiseCloseAnimation);

    /// <summary>Stops the motion where it is.</summary>
    public void KillAnimation() => Motion?.Kill();

    public void Reset() => Show(1);

    Tween GrowTo(float end, float seconds, Ease ease)
    {
        KillAnimation();
        return Motion = Tween.Value(growth, end, seconds, Show).Eased(Lively(ease)).InRealTime(IgnoreTimeScale).BoundTo(this);
    }

    void Show(float grown)
    {
        growth = grown;
        var content = ContainerToAnimate.Object;
        content.LocalScale = Vector2.Lerp(InitScale, Vector2.One, grown);
        WindowCanvas.Alpha = Math.Clamp(float.Lerp(InitAlpha, 1, grown), 0, 1);

        var way = ScaleMoveCompensationVector * (content.LocalScale - Vector2.One) - shift;
        if (way == Vector2.Zero) return;
        shift += way;
        if (IsLocalMove) content.LocalPosition += way;
        else content.Position += way;
    }
}
