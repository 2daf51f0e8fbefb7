namespace Dunetrekka.Game;

/// <summary>A row with a label and its value.</summary>
public class FinishPropertyContainerUI(Label caption, Label? valueText) : Component
{
    public Label? UiTextValue => valueText;

    public FadeFromPositionAnimationUI Animator => Get<FadeFromPositionAnimationUI>()!;

    /// <param name="value">Without one the last value stays.</param>
    public void SetData(string label, string? value)
    {
        caption.Text = label;
        if (value is not null) valueText?.Text = value;
    }
}

/// <summary>A row that also tells by how much its value has changed.</summary>
public sealed class FinishPropertyWithDeltaContainerUI(Label caption, Label valueText, Label deltaText)
    : FinishPropertyContainerUI(caption, valueText)
{
    public TextColorScaleAnimationUI TextDeltaAnimator => deltaText.Get<TextColorScaleAnimationUI>()!;

    public void SetData(string label, string? value, string? delta)
    {
        SetData(label, value);
        if (delta is not null) deltaText.Text = delta;
    }
}

/// <summary>A row whose value is a bar.</summary>
public sealed class FinishSliderPropertyContainerUI(Label caption, ExpSliderControllerUI sliderController)
    : FinishPropertyContainerUI(caption, null)
{
    public ExpSliderControllerUI SliderController => sliderController;

    public TextColorScaleAnimationUI TextDeltaAnimator { get; init; } = null!;

    public void SetLabel(string label) => SetData(label, null);
}
