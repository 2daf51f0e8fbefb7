namespace Dunetrekka.Game;

/// <summary>A few words of praise on a tile.</summary>
public sealed class UIShopItemLabel(Image light, Image background, Label text) : Component
{
    public void SetLabel(string labelTag) => text.Text = TextPresets.GetLocalization(labelTag);

    /// <summary>A light sweeps across it from the left.</summary>
    public Sequence GetSequence(float duration) => new Sequence().Append(
        light.Rect.TweenAnchoredPosition(new(background.Rect.Width + light.Rect.Width, 0), duration).From(new(-light.Rect.Width, 0)));
}
