namespace Dunetrekka.Game;

/// <summary>A level beside the bar that leads to the next one.</summary>
/// <param name="expToAdd">Tells what is about to be added.</param>
public sealed class ExpSliderControllerUI(Label level, AnimatedSliderWithText slider, Label? expToAdd = null) : Component
{
    const float LevelIncreaseScale = 1.35f, LevelIncreaseTime = 0.15f;

    public void SetValue(int value, int maxValue, string labelValue, string additionalText = "")
    {
        SetSliderLabel(labelValue);
        slider.SetValue(value, maxValue);
        expToAdd?.Text = additionalText;
    }

    public void SetSliderLabel(string label) => level.Text = label;

    public Sequence SetAnimatedValue(int fromValue, int addValue, int maxValue) => slider.SetAnimatedValue(fromValue, addValue, maxValue);

    public Sequence GetLabelAnimation(string newLabel) => new Sequence()
        .Append(() => AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.LevelUp))
        .Append(level.Object.TweenScale(LevelIncreaseScale, LevelIncreaseTime))
        .Append(() => SetSliderLabel(newLabel))
        .Append(level.Object.TweenScale(1, LevelIncreaseTime));
}
