using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>The mark of a level on the track of experience.</summary>
public sealed class ProgressLevelItemUI(Label number, Label experience) : Component
{
    /// <param name="level">From 0.</param>
    public void Initialize(int level, int levelExp, float positionX)
    {
        number.Text = (level + 1).ToString(CultureInfo.InvariantCulture);
        experience.Text = level > 0 ? TextPresets.GetLocalization(InGameText.EXP_FORMAT, levelExp) : "";
        Object.Rect!.AnchoredPosition = Object.Rect.AnchoredPosition with { X = positionX };
    }
}
