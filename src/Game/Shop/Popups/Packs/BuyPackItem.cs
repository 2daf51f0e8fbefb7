using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A cell for one thing that a pack holds.</summary>
public sealed class BuyPackItem : Component
{
    public const float Width = 216;

    static readonly Vector2 CardPicture = new(200, 128), SkinPicture = new(200);

    Label header = null!, count = null!;
    Image image = null!, border = null!, currencyBackground = null!, rarityBackground = null!;
    UISpriteRotationAnimation rotation = null!;

    /// <summary>Covers the cell until it is revealed.</summary>
    public Group Overlay { get; private set; } = null!;

    static SpriteHelperUI Sprites => SpriteHelperUI.Instance;

    static Sprite QuestionMark => PopupPieces.OfferPicture("question_card");

    public static BuyPackItem AddTo(Component parent)
    {
        var cell = parent.AddRect("Cell").Sized(Width, 320).Object.Add<BuyPackItem>();
        cell.Compose();
        return cell;
    }

    public UISpriteRotationAnimation GetSpriteAnimator() => rotation;

    /// <param name="isFixed">Whether an amount of money is certain, and not just the most that there may be.</param>
    public void Init(object? item, bool isFixed)
    {
        switch (item)
        {
            case CurrencyItem money: InitCurrencyItem(money, isFixed); break;
            case RarityDrop drop: InitRarityDrop(drop); break;
            case PartCards cards: InitPartCards(cards); break;
            case SpecialCards cards: InitSpecialCards(cards); break;
            case PilotSkin skin: InitPilotSkin(skin); break;
        }
    }

    /// <summary>Shows one of the cards that may be drawn.</summary>
    public void SetCard(RoverPartDataItem part)
    {
        image.Sprite = part.IconModelElement;
        ShowRarity(part.Rarity, TextPresets.GetEnumValueLocalization(part.Rarity));
    }

    void Compose()
    {
        currencyBackground = this.AddRect("CurrencyBackground").OnLight(LightColor.Gold).Stretch(new(4)).Get<Image>()!;
        rarityBackground = this.AddImage("RarityBackground", Art.Kit("tooltip"), SpriteFit.Sliced).Stretch(new(4));
        image = this.AddPicture("Picture", QuestionMark, 0).Pin(At.Center);
        image.Object.LocalScale = new(0.92f);
        border = this.AddImage("Border", Sprites.GetPartRarityBorder(RarityType.Common), SpriteFit.Sliced).Stretch();
        this.AddImage("CountPlate", Art.Kit("well"), SpriteFit.Sliced).Dock(Edge.Bottom, 64, new(18, 0, 18, 18));
        header = this.AddLabel("Header", "", Texts.Count with { Color = Color.White }).Dock(Edge.Top, 76, new(26, 16, 26, 0));
        count = this.AddLabel("Count", "", Texts.Button with { Size = 44, Wraps = false }).Dock(Edge.Bottom, 64, new(22, 0, 22, 18));
        Overlay = this.AddImage("Overlay", Art.Kit("tooltip"), SpriteFit.Sliced).Stretch().Object.Add(new Group { Alpha = 0 });
        rotation = Object.Add(new UISpriteRotationAnimation(image, border, header));
    }

    void InitCurrencyItem(CurrencyItem money, bool isFixed)
    {
        var amount = TextFormatter.FormatNumber(money.Price);
        Show(Sprites.GetDefaultSprite(money.CurrencyType) ?? Sprites.GetCurrencyImage(money.CurrencyType), CardPicture,
            money.IsRange ? $"{TextFormatter.FormatNumber(money.LowerPrice)}-{amount}"
                : isFixed ? amount : TextPresets.GetLocalization(InGameText.STORECHEST_MAX, amount),
            isCurrency: true);
        ShowRarity(RarityType.Common, "");
    }

    /// <summary>Parts of planets to come stay a secret, unless the player has had a card of them.</summary>
    void InitRarityDrop(RarityDrop drop)
    {
        Show(QuestionMark, CardPicture, $"x{drop.Count}");
        ShowRarity(drop.Rarity, TextPresets.GetEnumValueLocalization(drop.Rarity));
        var progress = CoreData.BasicUserProgress!;
        ShowCandidates([.. (drop.PossiblePartsID ?? []).Where(part =>
            part.Biome <= progress.CurrentMission.Location.Biome || progress.PartCards.Value.ContainsKey(part.ID))]);
    }

    void InitPartCards(PartCards cards)
    {
        var part = RoverPartsManager.Instance.GetGameItemByID(cards.Id);
        Show(part.IconModelElement, CardPicture, $"{cards.Value}");
        ShowRarity(part.Rarity, TextPresets.GetLocalization(part.LocalizationName));
    }

    void InitSpecialCards(SpecialCards cards)
    {
        Show(QuestionMark, CardPicture, $"x{cards.Count}");
        header.Text = "";
        ShowCandidates(cards.PossiblePartsID);
    }

    void InitPilotSkin(PilotSkin skin)
    {
        Show(skin.Icon, SkinPicture, "");
        ShowRarity(RarityType.Common, TextPresets.GetLocalization(skin.Id));
    }

    void Show(Sprite picture, Vector2 size, string amount, bool isCurrency = false)
    {
        rotation.KillSequence();
        rotation.SetParts([]);
        currencyBackground.Object.Active = isCurrency;
        rarityBackground.Object.Active = !isCurrency;
        image.Sprite = picture;
        image.Rect.Size = size;
        count.Text = amount;
    }

    void ShowRarity(RarityType rarity, string title)
    {
        border.Sprite = Sprites.GetPartRarityBorder(rarity);
        header.Text = title;
        header.Color = rarity == RarityType.Epic ? Colors.OrangeOnCream : Sprites.GetRarityColor(rarity);
    }

    void ShowCandidates(List<RoverPartDataItem> parts)
    {
        if (parts.Count == 0) return;
        rotation.SetParts(parts);
        SetCard(parts[0]);
    }
}

/// <summary>So many cards of one part.</summary>
public sealed record PartCards(string Id, int Value);

/// <summary>So many cards of parts out of a choice.</summary>
public sealed record SpecialCards
{
    public int Count { get; init; }

    public List<RoverPartDataItem> PossiblePartsID { get; } = [];
}

/// <summary>Something for the pilot to wear, as part of an offer.</summary>
public sealed record PilotSkin(string Id, Sprite Icon);
