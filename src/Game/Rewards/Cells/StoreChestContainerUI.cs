namespace Dunetrekka.Game;

/// <summary>A chest as it is sold on the player's planet.</summary>
public sealed class StoreChestContainerUI(Label chestName, Label rarityName, Image picture, Image background) : Component
{
    public void SetChestData(GameChestDateItem chest)
    {
        var planet = GameLocationsManager.Instance.GetLocationByMissionID(CoreData.BasicUserProgress!.CurrentMission.ID)!;
        chestName.Text = TextPresets.GetLocalization(planet.LocalizationName);
        rarityName.Text = TextPresets.GetLocalization($"storechestrarity_{chest.Type}");
        picture.Sprite = chest.ChestSprite;
        background.Sprite = chest.ChestBackgroundSprite;
        picture.SetNativeSize();
    }
}
