namespace Dunetrekka.Game;

/// <summary>A graphic goes from one colour to another.</summary>
public sealed class ColorAnimationUI : BaseWindowElementAnimationUI
{
    /// <summary>The graphic on its own object if no other is named.</summary>
    public Graphic Target { get => field ?? Get<Graphic>()!; init; }

    public float AnimationTime { get; init; } = 0.3f;
    public Ease ColorEase { get; init; } = Ease.Linear;
    public Color StartColor { get; set; } = Color.Clear;
    public Color FinishColor { get; set; } = Color.White;

    public void SetColorSettings(CurrencyAccrualParticlesControllerUI.ColorSettings colorSettings) =>
        (StartColor, FinishColor) = (colorSettings.StartShineColor, colorSettings.FinishShineColor);

    public override Sequence GetAnimationSequence() => NewSequence().Append(Target.TweenColor(FinishColor, AnimationTime).Eased(ColorEase));

    public override void SetInitialValues()
    {
        base.SetInitialValues();
        Target.Color = StartColor;
    }
}
