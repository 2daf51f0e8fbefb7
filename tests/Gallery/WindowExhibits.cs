/*
 * Builds two screens from plain images, rows and labels: a shop and a sheet of ways to draw an
 * image. Shop repeats its pieces through AddCurrency, AddTile and AddPrice, and its price buttons
 * only write to the log. Images sets up its samples directly. Both get their sprites from Art,
 * which takes paths below the ui folder, and the shop's labels share the style from Heavy.
 */
using System.Numerics;

namespace Dunetrekka.Gallery;

/// <summary>How windows read when they are composed in code.</summary>
static class WindowExhibits
{
    static readonly Color Cream = Color.Hex("#FFF3D6");

    public static void Shop()
    {
        var canvas = App.Scenes.Active.Create("Canvas").Add<Canvas>();
        canvas.Object.Add<CanvasScaler>();
        canvas.AddColor("Sky", Color.Hex("#2B6F8F")).Stretch();

        var top = canvas.AddRow("Top", 32, new(24)).Dock(Edge.Top);
        top.AddImage("Back", Art("kit/round_neutral")).Sized(104, 104).AddImage("Arrow", Art("icons/back")).Pin(At.Center);
        var ribbon = top.AddImage("Ribbon", Art("kit/ribbon"), SpriteFit.Sliced).Sized(460, 104);
        ribbon.AddLabel("Title", "Shop", Heavy(68)).Stretch(new(0, 0, 0, 18));
        top.AddSpace();
        AddCurrency(top, "coin", "24,850");
        AddCurrency(top, "crystal", "365");

        // The top inset clears the bar above: 24 of padding, 104 of ribbon and 24 of padding make
        // 152, and 24 more remain as a gap.
        var panel = canvas.AddRow("Panel", 24, new(40), stretches: true).WithBackground(Art("kit/panel")).Stretch(new(24, 176, 24, 24));
        var offer = panel.AddColumn("Offer", 16, new(24), stretches: true).WithBackground(Art("kit/tile_gold")).Sized(width: 560);
        offer.AddLabel("Name", "Explorer pack", Heavy(56));
        // Growing gives the image a box of whatever shape is left, so the aspect is preserved to
        // keep the chest undistorted.
        offer.AddImage("Chest", Art("chests/chest_epic")).Grow().PreservesAspect = true;
        AddPrice(offer, "primary", "crystal", "900").Sized(height: 120);

        // Six tiles in three columns make two rows. A row needs 3 × 500 + 2 × 24 = 1,548 of width,
        // so wider cells or gaps must still fit beside the offer.
        var tiles = panel.AddGrid("Tiles", new(500, 480), 24, columns: 3).Grow();
        AddTile(tiles, "Daily gift", "gift", null, "Free");
        AddTile(tiles, "Sack of coins", "coin", "crystal", "60");
        AddTile(tiles, "Best rover", "medal", "coin", "1,200");
        AddTile(tiles, "Gyroscope", "planets", "crystal", "120");
        AddTile(tiles, "Repair kit", "repair", "coin", "800");
        AddTile(tiles, "Full tank", "nitro", "coin", "250");
    }

    /// <summary>Filled, flipped, tiled, clipped, masked and faded images.</summary>
    public static void Images()
    {
        var canvas = App.Scenes.Active.Create("Canvas").Add<Canvas>();
        canvas.Object.Add<CanvasScaler>();
        canvas.AddColor("Ground", Color.Hex("#3B4870")).Stretch();
        var rows = canvas.AddColumn("Rows", 24).Pin(At.Center);

        // Goes through the enum itself, so a new FillFrom value gets its row without a change
        // here.
        foreach (var from in Enum.GetValues<FillFrom>())
        {
            var row = rows.AddRow(from.ToString(), 24);
            foreach (var amount in new[] { 0.1f, 0.25f, 0.4f, 0.6f, 0.8f, 1 })
            {
                var image = row.AddImage("Part", Art("icons/clock")).Sized(140, 140);
                (image.FillFrom, image.FillAmount) = (from, amount);
            }
        }

        var last = rows.AddRow("Others", 24);
        last.AddImage("Flipped", Art("icons/repair")).Sized(140, 140).IsFlippedX = true;
        last.AddImage("Undistorted", Art("icons/repair")).Sized(300, 140).PreservesAspect = true;
        last.AddImage("Tiled", Art("icons/star"), SpriteFit.Tiled).Sized(250, 150);
        var clip = last.AddColor("Clip", Color.Black).Sized(140, 140);
        clip.Object.Add<ClipArea>();
        // The coin is 200 square in a clip of 140 and pinned to the top left, so 60 is cut off at
        // the right and at the bottom.
        clip.AddImage("Clipped", Art("icons/coin")).Pin(At.TopLeft, default, new(200, 200));
        var mask = last.AddImage("Mask", Art("icons/star")).Sized(140, 140);
        mask.Object.Add<Mask>();
        mask.AddImage("Widens", Art("icons/coin")).Pin(At.TopRight, default, new(60, 60)).Object.Add<MaskChild>();
        // Covers the right 70 of the mask's 140, where the plain color makes the mask's outline
        // visible.
        mask.AddColor("Masked", Color.Hex("#E8452C")).Dock(Edge.Right, 70);
        // The fade comes from a Group on the object and not from the image's own color.
        last.AddImage("Faded", Art("icons/gift")).Sized(140, 140).Object.Add<Group>().Alpha = 0.4f;
    }

    /// <summary>
    /// The icon is pinned 22 beyond the slot's left end and, at 92, stands taller than the slot's
    /// 76. The amount is aligned to the right, away from it, and ends 32 before the edge.
    /// </summary>
    static void AddCurrency(Component row, string icon, string amount)
    {
        var slot = row.AddImage(icon, Art("kit/currency_slot"), SpriteFit.Sliced).Sized(280, 76);
        slot.AddLabel("Amount", amount, Heavy(40) with { Align = At.Right }).Stretch(new(0, 0, 32, 0));
        slot.AddImage("Icon", Art("icons/" + icon)).Pin(At.Left, new(-22, 0), new(92, 92));
    }

    /// <summary>
    /// A null currency stands for a price in words, such as Free: the button becomes primary and
    /// AddPrice leaves out the icon.
    /// </summary>
    static void AddTile(Component grid, string name, string picture, string? currency, string price)
    {
        var tile = grid.AddColumn(name, 12, new(16), stretches: true).WithBackground(Art("kit/tile"));
        tile.AddLabel("Name", name, Heavy(36));
        // Asks for more detail than the default of 1, because the icon grows to fill most of a
        // tile 480 high.
        tile.AddImage("Picture", Art("icons/" + picture, detail: 2.5f)).Grow().PreservesAspect = true;
        AddPrice(tile, currency is null ? "primary" : "secondary", currency, price);
    }

    /// <summary>
    /// Sets a height of 96 and returns the row, so a caller can size it again, as Shop does with
    /// 120 for the large offer.
    /// </summary>
    static Stack AddPrice(Component column, string color, string? currency, string price)
    {
        var button = column.AddRow("Buy", 12, alignment: At.Center).WithBackground(Art("kit/button_" + color)).Sized(height: 96);
        if (currency is not null) button.AddImage("Currency", Art("icons/" + currency)).Sized(60, 60);
        button.AddLabel("Price", price, Heavy(40));
        // The action captures this call's price, so each button logs its own.
        return button.OnClick(() => App.Log.Info($"Bought for {price}."));
    }

    static Sprite Art(string name, float detail = 1) => App.Assets.Sprite("ui/" + name, detail: detail);

    static TextStyle Heavy(float size) => new() { Face = Face.Italic, Size = size, Color = Cream, Outline = TextStyle.DarkOutline };
}
