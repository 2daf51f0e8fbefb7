using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>A text whose number counts up or down instead of jumping.</summary>
public sealed class TextFieldAnimationUI(Label label) : Component
{
    /// <summary>The shortest gap between two ticks.</summary>
    const float MinAudioTime = 0.06f;

    public Label Label => label;

    public float TextAnimationTime { get; set; } = 0.25f;

    public void SetText(string text) => label.Text = text;

    /// <param name="stringParams">The items of the format. The first is the whole number to count from, and is overwritten.</param>
    public Tween AnimateText(string formattedString, float addingValue, object[] stringParams)
    {
        var startValue = (int)stringParams[0];
        return Tween.Value(0, addingValue, TextAnimationTime, added =>
        {
            stringParams[0] = startValue + (int)added;
            label.Text = string.Format(CultureInfo.InvariantCulture, formattedString, stringParams);
        }).Eased(Ease.Linear).BoundTo(label);
    }

    /// <summary>The ticking that goes with a count. It keeps game time, also inside a sequence that doesn't.</summary>
    public Sequence PlayAnimateTextAudio(int addingValue)
    {
        const double Tolerance = 1e-5;
        var ticks = (int)Math.Min(Math.Abs((long)addingValue), (int)(TextAnimationTime / MinAudioTime));
        var gap = TextAnimationTime / (double)ticks;
        var elapsed = 0.0;
        var played = 0;
        return new Sequence().AppendInterval(TextAnimationTime).BoundTo(this).OnUpdate(() =>
        {
            elapsed += App.Time.Delta;
            if (played == ticks || elapsed + Tolerance < (played + 1) * gap) return;
            played++;
            AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.ScoreTick);
        });
    }
}
