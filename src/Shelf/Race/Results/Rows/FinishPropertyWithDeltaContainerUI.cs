namespace Dunetrekka.Game;

/// <summary>Also tells by how much the value has changed.</summary>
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
