using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A text changes its size and its colour together. The colours multiply with that of its style.</summary>
public sealed class TextColorScaleAnimationUI : BaseWindowElementAnimationUI
{
    /// <summary>The label on its own object if no other is named.</summary>
    public Label Target { get => field ?? Get<Label>()!; init; }

    public float AnimationTime { get; init; } = 0.3f;
    public Vector2 ScaleFrom { get; init; } = new(2);
    public Vector2 ScaleTo { get; init; } = Vector2.One;
    public Color ColorFrom { get; init; } = Color.Clear;
    public Color ColorTo { get; init; } = Color.White;
    public Ease ScaleEase { get; init; } = Ease.OutBack;
    public Ease ColorEase { get; init; }

    public override Sequence GetAnimationSequence() => NewSequence()
        .Join(Target.Object.TweenScale(ScaleTo, AnimationTime).Eased(ScaleEase))
        .Join(Target.TweenColor(ColorTo, AnimationTime).Eased(ColorEase));

    public override void SetInitialValues()
    {
        base.SetInitialValues();
        Target.Object.LocalScale = ScaleFrom;
        Target.Color = ColorFrom;
    }
}
