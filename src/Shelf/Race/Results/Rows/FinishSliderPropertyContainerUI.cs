namespace Dunetrekka.Game;

/// <summary>A row whose value is a bar.</summary>
public sealed class FinishSliderPropertyContainerUI(Label caption, ExpSliderControllerUI sliderController)
    : FinishPropertyContainerUI(caption, null)
{
    public ExpSliderControllerUI SliderController => sliderController;

    public TextColorScaleAnimationUI TextDeltaAnimator { get; init; } = null!;

    public void SetLabel(string label) => SetData(label, null);
}
