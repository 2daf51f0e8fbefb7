namespace Dunetrekka.Game;

/// <summary>A planet that a reward opens.</summary>
public sealed class BaseLocationContainerUI(Image icon, Label quantity) : Component
{
    public Label? Title { get; init; }

    public void SetData(GameLocationDataItem location)
    {
        quantity.Text = "";
        icon.Sprite = location.BiomeSprite;
        Title?.Text = TextPresets.GetLocalization(location.LocalizationName);
    }
}
