namespace Dunetrekka.Game;

/// <summary>A whole outfit and an amount of money.</summary>
public class BaseSkinContainerUI(PilotSkinnerUI skinner, Label quantity) : CurrencyQuantityUI(quantity)
{
    public virtual void SetSkin(RoverPilotSkinDataItem skinHelm, RoverPilotSkinDataItem skinChest, RoverPilotSkinDataItem skinPants)
    {
        skinner.ApplySkin(skinHelm);
        skinner.ApplySkin(skinChest);
        skinner.ApplySkin(skinPants);
    }
}
