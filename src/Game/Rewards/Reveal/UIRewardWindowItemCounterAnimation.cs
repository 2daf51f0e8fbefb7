namespace Dunetrekka.Game;

/// <summary>Tells how many cards are still to come.</summary>
public sealed class UIRewardWindowItemCounterAnimation(Label text, Image image) : Component
{
    static readonly SequenceData<float> FadeOut = new(1, 0, 0.2f), FadeIn = new(0, 1, 0.2f);

    public void Setup(object initialValue, Sprite sprite)
    {
        ChangeText(initialValue);
        image.Sprite = sprite;
        text.Color = Color.White;
    }

    public void Setup(int initialValue, CurrencyTypes currencyType) =>
        Setup(initialValue, SpriteHelperUI.Instance.GetCurrencyImage(currencyType));

    public void ChangeText(object value) => text.Text = $"{value}";

    public Sequence ChangeTextSequence(object value) => Fade(FadeOut).Append(() => ChangeText(value)).Append(Fade(FadeIn));

    public void ResetAnimation()
    {
        image.Sprite = null;
        text.Text = "";
        Object.Active = false;
    }

    Sequence Fade(SequenceData<float> step) => step.GetSequence(null, (alpha, seconds) => text.TweenAlpha(alpha, seconds));
}
