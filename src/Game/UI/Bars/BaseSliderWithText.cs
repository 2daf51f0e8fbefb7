using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>A bar that says its value and its maximum. The text goes on beyond the maximum, the bar doesn't.</summary>
public class BaseSliderWithText(CustomSliderUI slider, TextFieldAnimationUI text) : Component
{
    /// <summary>A text with the numbers in the place of its {0}; none for the bare numbers.</summary>
    public InGameText? ProgressFormat { get; init; }

    public CustomSliderUI Slider => slider;

    public TextFieldAnimationUI Text => text;

    protected virtual string FormattedProgressText => InFormat(TextPresets.GetLocalization(InGameText.PROGRESS_FORMAT));

    /// <summary>The text when there is no maximum.</summary>
    protected virtual string FormattedFullProgressText => InFormat("{0}");

    /// <param name="maxValue">0 or less where there is nothing more to reach, which is a full bar.</param>
    public virtual void SetValue(int currentValue, int maxValue)
    {
        slider.Value = ShareOf(currentValue, maxValue);
        text.SetText(string.Format(CultureInfo.InvariantCulture, FormatFor(maxValue), currentValue, maxValue));
    }

    protected string FormatFor(int maxValue) => maxValue > 0 ? FormattedProgressText : FormattedFullProgressText;

    protected static float ShareOf(int value, int maxValue) => maxValue > 0 ? Math.Min(value, maxValue) / (float)maxValue : 1;

    string InFormat(string numbers) => ProgressFormat is { } format ? TextPresets.GetLocalization(format, numbers) : numbers;
}
