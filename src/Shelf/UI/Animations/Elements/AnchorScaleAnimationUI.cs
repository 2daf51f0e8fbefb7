using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A stretched rectangle unfolds by its anchors.</summary>
public class AnchorScaleAnimationUI : BaseWindowElementAnimationUI
{
    /// <summary>What moves; the component's own rectangle if no other is named.</summary>
    public Rect Container { get => field ?? Object.Rect!; init; }

    public float ScaleTime { get; init; } = 0.3f;
    public Ease ScaleEase { get; init; } = Ease.Linear;
    public Vector2 StartAnchorMin { get; init; } = At.Bottom;
    public Vector2 StartAnchorMax { get; init; } = At.Top;
    public Vector2 FinalAnchorMin { get; init; } = At.BottomLeft;
    public Vector2 FinalAnchorMax { get; init; } = At.TopRight;

    public override Sequence GetAnimationSequence() => NewSequence()
        .Join(Container.TweenAnchorMin(FinalAnchorMin, ScaleTime).Eased(ScaleEase))
        .Join(Container.TweenAnchorMax(FinalAnchorMax, ScaleTime).Eased(ScaleEase));

    public override void SetInitialValues()
    {
        base.SetInitialValues();
        (Container.AnchorMin, Container.AnchorMax) = (StartAnchorMin, StartAnchorMax);
    }
}
