namespace Dunetrekka.Game;

/// <summary>One part of a special pack, ticked off when the player has it.</summary>
public sealed class PopUpBuySpecialPartPackItem(Label title, Image picture, Label count, Image overlay, Image checkmark) : Component
{
    public static PopUpBuySpecialPartPackItem AddTo(Component row)
    {
        var (picture, count) = row.AddAmountCell("Part", PopupPieces.Glow);
        var cell = picture.Object.Parent!.Rect!;
        var title = cell.AddLabel("Name", "", Texts.Section).Sized(height: 48);
        title.Object.SiblingIndex = 0;
        var overlay = cell.AddImage("Overlay", Art.Kit("well"), SpriteFit.Sliced).Colored(Color.White.WithAlpha(0.6f));
        var checkmark = cell.AddIcon("check", 120).IgnoringLayout().Pin(At.Center);
        return cell.Object.Add(new PopUpBuySpecialPartPackItem(title, picture, count, overlay.IgnoringLayout().Stretch(), checkmark));
    }

    public void SetPart(string partId)
    {
        overlay.Object.Active = checkmark.Object.Active = CoreData.BasicUserProgress!.IsRoverPartBought(partId);
        var part = RoverPartsManager.Instance.GetPartByID(partId);
        title.Text = part is null ? "" : TextPresets.GetLocalization(part.LocalizationName);
        picture.Sprite = part?.IconModelElement;
        picture.Enabled = picture.Sprite is not null;
        count.Text = "x1";
    }
}
