/*
 * Composes a shop screen from kit elements, with offers and prices fixed in the code. Build adds
 * the awning and top bar, then the featured pack beside two rows of offers, and the tabs last.
 * AddOffer returns the buy button, on which Build sets the price or text. To reach the tile around
 * that button, Build looks it up by child index or by name, so those lookups depend on the order
 * and names of the offers.
 */
using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The shop, composed of the kit.</summary>
static class ShopWindow
{
    public static void Build()
    {
        var canvas = Stand.MakeLandscape();
        var stage = canvas.AddChild<Stage>("Stage");
        AddAwning(stage);
        AddTopBar(stage);

        var frame = stage.AddRow("Offers", 28, new(48, 42, 50, 48), stretches: true).InFrame().Stretch(new(36, 322, 36, 18));
        AddFeatured(frame);
        var tiles = frame.AddColumn("Tiles", 20, stretches: true).Grow();
        var upper = tiles.AddRow("Upper", 22, stretches: true).ShareRoom();
        // AddOffer gives each tile a secondary button, so the free gift swaps the face for the
        // primary one afterwards.
        AddOffer(upper, "Daily gift", LightColor.Lime, Art.Icon("gift"), 190).WithText("Free").Face = Art.Kit("button_primary");
        // Child 0 is the gift's tile, the first one added to this row. An offer put before it
        // would take over the badge.
        upper.Object.Children[0].Rect!.AddBadge("New", 1).OnCorner(new(-8, -4));
        AddOffer(upper, "Tin chest", LightColor.Blue, App.Assets.Sprite("ui/chests/chest_common"), 256)
            .WithPrice(CurrencyTypes.COINS, "800");
        AddOffer(upper, "Brass chest", LightColor.Purple, App.Assets.Sprite("ui/chests/chest_rare"), 256)
            .WithPrice(CurrencyTypes.CRYSTALS, "120");

        var lower = tiles.AddRow("Lower", 22, stretches: true).ShareRoom();
        AddOffer(lower, "Big wheel", LightColor.Teal, App.Assets.Sprite("parts/wheel_big"), 200, "×10")
            .WithPrice(CurrencyTypes.COINS, "1,200");
        // Child 0 is the Big wheel tile here. The badge gets no count, and of the three marks only
        // the new one is switched on.
        lower.Object.Children[0].Rect!.AddBadge("New").OnCorner(new(-8, 0)).SetActiveMark(hasNew: true, hasFree: false, hasAny: false);
        AddOffer(lower, "Sack of coins", LightColor.Gold, Art.Icon("coin"), 130, "5,000").WithPrice(CurrencyTypes.CRYSTALS, "60");
        // The path joins the offer's name with the Picture rect that AddOffer creates, so renaming
        // either one breaks the lookup.
        var sack = lower.Object.Find("Sack of coins/Picture")!.Rect!;
        // Index 0 moves each coin ahead of the siblings already there, so all three come before
        // Art and the amount label in sibling order, the last one added being first.
        foreach (var place in new Vector2[] { new(0, 40), new(78, 2), new(-78, 2) })
            sack.AddIcon("coin", 116).Pin(At.Center, place).Object.SiblingIndex = 0;
        // Lowers the main coin to complete the pile, with one coin 40 above the centre and two at
        // its sides.
        sack.Object.Find("Art")!.Rect!.AnchoredPosition = new(0, -40);
        var soldOut = AddOffer(lower, "Gyroscope", LightColor.Purple, App.Assets.Sprite("parts/gyroscope"), 170).WithText("Sold out");
        soldOut.Interactable = false;

        AddTabs(stage);
    }

    static void AddAwning(Component stage)
    {
        const float BeyondTheStage = 480;
        // The negative margin reaches 480 past the stage at the top and both sides. The height
        // grows by the same 480, so exactly 208 of the awning lies within the stage.
        var awning = stage.AddRow("Awning", stretches: true).Dock(Edge.Top, 208 + BeyondTheStage, new(-BeyondTheStage));
        for (var i = 0; i < 18; i++) awning.AddImage("Stripes", Art.Kit("awning"), SpriteFit.Sliced).Grow();
    }

    static void AddTopBar(Component stage)
    {
        stage.AddRoundButton("Back", "back").Pin(At.TopLeft, new(24, -20));
        stage.AddRibbon("Title", "Shop").Pin(At.TopLeft, new(146, -18)).Sized(500);
        var right = stage.AddRow("Right", 36).Pin(At.TopRight, new(-24, -20));
        right.AddCounter(CurrencyTypes.KEYCARDS, 12);
        right.AddCounter(CurrencyTypes.COINS, 24_850);
        right.AddCounter(CurrencyTypes.CRYSTALS, 365);
        right.AddRoundButton("Settings", "settings");
    }

    static void AddTabs(Component stage)
    {
        const float TabWidth = 288;
        // Spans 232 to 332 from the top while the offers' frame begins at 322, so the tabs overlap
        // its edge by 10. Moving one means moving the other.
        var row = stage.AddRow("Tabs", 40).Dock(Edge.Top, 100, new(96, 232, 96, 0));
        var tabs = row.AddTabs("Tabs");
        tabs.AddTab("Offers", "Offers", Art.Icon("gift"));
        tabs.AddTab("Chests", "Chests", App.Assets.Sprite("ui/chests/chest_common")).AddBadge("New", 1).OnCorner(new(-8, -8));
        tabs.AddTab("Parts", "Parts", Art.Icon("cards"));
        tabs.AddTab("Coins", "Coins", Art.Icon("coin"));
        tabs.AddTab("Crystals", "Crystals", Art.Icon("crystal"));
        // Has to follow the last AddTab, because a tab added later would miss this width.
        foreach (var tab in tabs.Tabs) tab.Object.Get<LayoutElement>()!.PreferredWidth = TabWidth;
        // Takes up the free width between the tabs and the sign, which pushes the sign to the
        // right end.
        row.AddSpace();
        row.AddSlotSign("Refresh", "clock", "<size=70%><color=#A9B8DE>New in</color></size>  11:24:05");
    }

    static void AddFeatured(Component frame)
    {
        var tile = frame.AddColumn("Explorer pack", 14, new(18, 18, 18, 18), stretches: true).OnGoldTile().Sized(690);
        var picture = tile.AddRect("Picture").OnLight(LightColor.Red).Grow();
        picture.AddRays("Rays", Colors.Reward.WithAlpha(0.45f)).Stretch(new(12));
        picture.AddImage("Chest", App.Assets.Sprite("ui/chests/chest_epic")).Pin(At.Center, new(18, 49), new(468, 426));
        picture.AddLabel("Name", "Explorer pack", Texts.Title).Dock(Edge.Top, 100);
        picture.AddSaleBurst("Discount", "-40%").Pin(At.TopRight, new(24, -42));

        var contents = picture.AddRow("Contents", 10, stretches: true).Dock(Edge.Bottom, 148, new(20, 0, 20, 10));
        foreach (var (icon, amount) in new[] { ("crystal", "500"), ("coin", "10,000"), ("keycard", "5") })
        {
            var item = contents.AddColumn(icon, 0, new(0, 0, 0, 8), At.Center).OnPanel().ShareRoom();
            item.AddIcon(icon, 92);
            item.AddLabel("Amount", amount, Texts.Button);
        }
        // 900 is the struck 1,500 less the 40 percent on the sale burst. The three are separate
        // texts, so they have to be changed together.
        var buy = tile.AddBigButton("Buy").WithPrice(CurrencyTypes.CRYSTALS, "900").WithText("<s>1,500</s>", Texts.Button).Sized(height: 120);
        buy.Body.Spacing = 24;
    }

    /// <summary>
    /// Stacks name, lit picture and button in a tile; the picture grows into the height the other
    /// two leave. An empty amount adds no label. The object names Picture and Art are used by Build
    /// to find these pieces again.
    /// </summary>
    static CustomButton AddOffer(Component row, string name, LightColor light, Sprite picture, float size, string amount = "")
    {
        const float Overlap = 10;
        // The negative spacing draws neighbouring pieces 10 into each other.
        var tile = row.AddColumn(name, -Overlap, new(16, 6, 16, 14), stretches: true).OnTile().ShareRoom();
        tile.AddLabel("Name", name, Texts.Section).Sized(height: 76);
        var ground = tile.AddRect("Picture").OnLight(light).Grow();
        ground.AddPicture("Art", picture, size).Pin(At.Center);
        if (amount != "") ground.AddLabel("Amount", amount, Texts.Button with { Align = At.BottomRight }).Stretch(new(18, 18, 18, 12));
        return tile.AddButton("Buy", ButtonColor.Secondary);
    }
}
