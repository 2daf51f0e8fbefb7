namespace Dunetrekka.Game;

/// <summary>A single piece of clothing that was won, framed on a pilot who wears nothing else that is special.</summary>
public sealed class RewardSkinPartContainerUI(PilotSkinnerUI skinner, ClothesFrames frames) : BaseSkinPartContainerUI(skinner)
{
    public override void SetSkinPartData(RoverPilotSkinDataItem skin)
    {
        frames.Show(skin.SkinClothes);
        SkinVariantSkinner.TakeOffSkins();
        base.SetSkinPartData(skin);
    }
}
