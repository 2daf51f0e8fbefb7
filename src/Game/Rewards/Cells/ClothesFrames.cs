namespace Dunetrekka.Game;

/// <summary>Frames around a pilot's helmet, chest and pants.</summary>
public sealed class ClothesFrames(Rect helmet, Rect chest, Rect pants)
{
    public void Show(SkinPartClothes slot)
    {
        if (!Enum.IsDefined(slot)) throw new ArgumentOutOfRangeException(nameof(RoverPilotSkinDataItem.SkinClothes));
        helmet.Object.Active = slot == SkinPartClothes.Helm;
        chest.Object.Active = slot == SkinPartClothes.Chest;
        pants.Object.Active = slot == SkinPartClothes.Pants;
    }
}
