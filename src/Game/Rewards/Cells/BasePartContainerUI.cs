using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>A part and a number of its cards.</summary>
public class BasePartContainerUI(Image picture, Label quantity) : Component
{
    public const string AddedFormat = "+{0}";

    public Label? PartName { get; init; }
    public Image? RarityBorder { get; init; }

    /// <summary>The card that the picture lies on.</summary>
    public PartCard? Card { get; init; }

    protected Label Quantity => quantity;

    public void SetPartData(RoverPartDataItem part, int partQuantity, string formatString)
    {
        PartName?.Write(TextPresets.GetLocalization(part.LocalizationName));
        picture.Sprite = part.IconModelElement;
        quantity.Write(string.Format(CultureInfo.InvariantCulture, formatString, partQuantity));
        RarityBorder?.Sprite = SpriteHelperUI.Instance.GetPartRarityBorder(part.Rarity);
        Card?.Rarity = part.Rarity;
    }
}
