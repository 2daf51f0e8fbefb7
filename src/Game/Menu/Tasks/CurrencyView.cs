namespace Dunetrekka.Game;

/// <summary>A small heap of money beside its amount.</summary>
public sealed class CurrencyView(Image image, Label count, Image? shine = null) : Component
{
    public const float PictureSize = 84;

    /// <summary>Adds a view in the colours for cream ground.</summary>
    public static CurrencyView AddTo(Component parent)
    {
        var cell = parent.AddRow("Currency", 4);
        var place = cell.AddRect("Heap").Sized(PictureSize, PictureSize);
        var shine = place.AddHalo("Shine", Color.White).Stretch(new(-12));
        var image = place.AddPicture("Picture", Art.Icon("coin"), PictureSize);
        return cell.Object.Add(new CurrencyView(image, cell.AddLabel("Count", "", Texts.Number.Dark with { Wraps = false }), shine));
    }

    public void Init(KeyValuePair<CurrencyTypes, int> money) => Init(new CurrencyItem(money.Value, money.Key));

    public void Init(CurrencyItem money)
    {
        image.Sprite = SpriteHelperUI.Instance.GetRewardSpriteSmallPack(money.CurrencyType);
        shine?.Color = SpriteHelperUI.Instance.GetCurrencyColor(money.CurrencyType);
        count.Text = TextFormatter.FormatNumber(money.Price);
    }
}
