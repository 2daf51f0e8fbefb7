namespace Dunetrekka.Game;

/// <summary>A wedge of the wheel with its prize. Its object stands on the axle.</summary>
public sealed class RouletteSector(Image background, Group prize, Label caption, Image picture, OutfitPicture outfit, Image checkmark)
    : Component, ILateUpdate
{
    const float OwnedAlpha = 0.5f;

    static readonly Color MoneyGround = Color.Hex("#BBDBFA"), ThingGround = Color.Hex("#FFFEF5");

    static readonly TextStyle Amount = Texts.Number.Dark with { Size = 64, Wraps = false }, Words = Texts.Number.Dark with { Size = 44 };

    public static RouletteSector AddTo(Component parent)
    {
        const float PictureSize = 136;
        var axle = parent.AddRect("Sector").Sized(0, 0);
        var background = axle.AddRoulettePiece("sector").Pin(At.Bottom, new(0, -8));
        var prize = axle.AddRect("Prize").Stretch();
        var caption = prize.AddLabel("Caption", "").Pin(At.Center, new(0, 358), new(250, 84));
        var picture = prize.AddPicture("Picture", Art.Icon("gift"), PictureSize).Pin(At.Center, new(0, 250));
        var outfit = OutfitPicture.AddTo(prize, PictureSize - 12).Pin(At.Center, new(0, 250));
        var checkmark = axle.AddIcon("check", 110).Pin(At.Center, new(0, 250));
        return axle.Object.Add(new RouletteSector(background, prize.Object.Add<Group>(), caption, picture, outfit, checkmark));
    }

    public void Show(CompositeResource reward)
    {
        var money = reward.FirstCurrency;
        background.Color = money is null ? ThingGround : MoneyGround;
        caption.Style = money is null ? Words : Amount;
        outfit.Show(money is null ? reward.PilotSkins : []);
        // The wheel never stops at clothes that the player has.
        var isOwned = reward.PilotSkins.Count > 0 && reward.PilotSkins.IsSubsetOf(CoreData.BasicUserProgress!.AvailablePilotSkins.Value);
        checkmark.Object.Active = isOwned;
        prize.Alpha = isOwned ? OwnedAlpha : 1;
        (caption.Text, picture.Sprite) =
            money is not null
                ? (money.GetFormattedValue(IconAlignPosition.Right), SpriteHelperUI.Instance.GetRewardSpriteSmallPack(money.CurrencyType))
            : reward.PilotSkins.Count > 0 ? (TextPresets.GetLocalization(InGameText.XMAS_ROULETTE_SUIT), null)
            : reward.RoverPartCards.FirstOrDefault() is { Value: > 0, Key: var part }
                ? (TextPresets.GetLocalization(InGameText.NEW_PART), RoverPartsManager.Instance.GetGameItemByID(part).IconModelElement)
            : ("", null);
    }

    /// <summary>Upside down, the mark would read as a 7.</summary>
    void ILateUpdate.LateUpdate() => checkmark.Object.Rotation = 0;
}
