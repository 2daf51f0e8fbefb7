namespace Dunetrekka.Game;

/// <summary>What the pop-ups of the shop are composed of, beyond the kit.</summary>
static class PopupPieces
{
    public static Sprite Glow => App.Assets.Sprite("ui/chests/glow");

    public static Sprite OfferPicture(string name) => App.Assets.Sprite("ui/offers/" + name);

    /// <summary>Lit ground with turning rays, for the picture of what is on offer.</summary>
    public static Rect AddShowcase(this Component parent, string name, LightColor light, float width)
    {
        var showcase = parent.AddRect(name).OnLight(light).Sized(width);
        var inside = showcase.AddChild<ClipArea>("Inside").Stretch(new(6));
        inside.AddRays("Rays", Color.White.WithAlpha(0.35f)).Pin(At.Center, default, new(width * 1.6f));
        return showcase;
    }

    /// <summary>A showcase with a picture that never changes.</summary>
    public static Image AddShowcase(this Component parent, string picture, float width, LightColor light) =>
        parent.AddShowcase("Showcase", light, width).AddPicture("Picture", OfferPicture(picture), width - 32).Pin(At.Center);

    /// <summary>A picture above a number; the cells of a row share its width.</summary>
    public static (Image Picture, Label Amount) AddAmountCell(this Component row, string name, Sprite picture)
    {
        var cell = row.AddColumn(name, 12, new(12), At.Center).OnLightPanel().ShareRoom();
        return (cell.AddPicture("Picture", picture, 190), cell.AddLabel("Amount", "", Texts.PopupTitle with { Wraps = false }));
    }

    public static Label AddAmountCell(this Component row, CurrencyTypes currency) =>
        row.AddAmountCell($"{currency}", SpriteHelperUI.Instance.GetRewardSprite(currency)!).Amount;

    public static CurrencyItemUI AddCurrencyItem(this Component parent, string name)
    {
        var column = parent.AddColumn(name, 4, alignment: At.Center);
        var picture = column.AddPicture("Picture", Art.Icon("coin"), 100);
        return column.Object.Add(new CurrencyItemUI(picture, column.AddLabel("Quantity", "", Texts.PopupTitle with { Wraps = false })));
    }

    /// <summary>A sentence or two that take the room that is left.</summary>
    public static Label AddSentence(this Component parent, string name, float size = 36) =>
        parent.AddLabel(name, "", Texts.Label with { Size = size, Shrinks = false }).ShareRoom();
}
