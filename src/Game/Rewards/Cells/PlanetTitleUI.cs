namespace Dunetrekka.Game;

/// <summary>A planet's name, its emblem and a piece of its scenery.</summary>
public sealed class PlanetTitleUI(Label planetName, Image biomeImage, Image planetImage) : Component
{
    public Image BiomeImage => biomeImage;

    public void Init(GameLocationDataItem location)
    {
        Object.Name = location.ID;
        planetName.Text = TextPresets.GetLocalization(location.LocalizationName);
        planetImage.Sprite = location.MissionSprite;
        biomeImage.Sprite = location.BiomeSprite;
    }
}
