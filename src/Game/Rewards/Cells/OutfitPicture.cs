namespace Dunetrekka.Game;

/// <summary>Stands for an outfit with its helmet, or else with its first piece, as large as its square allows.</summary>
public sealed class OutfitPicture(Image picture) : Component, ILateUpdate
{
    public static OutfitPicture AddTo(Component parent, float size)
    {
        var square = parent.AddRect("Outfit").Sized(size, size);
        return square.Object.Add(new OutfitPicture(square.AddPicture("Piece", SpriteHelperUI.Instance.RewardSkin, size)));
    }

    /// <summary>Shows an outfit, or nothing if it has no piece.</summary>
    public void Show(IEnumerable<string> skinIds)
    {
        var skins = skinIds.Select(SkinsManager.Instance.GetGameItemByID).ToList();
        var skin = skins.Find(piece => piece.SkinClothes == SkinPartClothes.Helm) ?? skins.FirstOrDefault();
        Object.Active = skin is not null;
        picture.Sprite = skin?.GetSkinPartDataItem()[0].Model;
    }

    /// <summary>A piece lies somewhere in the frame of a whole pilot; where, is known only once it has been drawn.</summary>
    public void LateUpdate()
    {
        if (picture.Sprite is not { Covered: var piece }) return;
        picture.Rect.Set(At.Center, At.Center, piece.Center, default, new(Object.Rect!.Width / Math.Max(piece.Size.X, piece.Size.Y)));
    }
}
