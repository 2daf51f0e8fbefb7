using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Every piece of the dressed interface in its states.</summary>
static class KitExhibits
{
    static readonly PointerEvent Finger = new();

    public static void Buttons()
    {
        var all = Stand.MakeColumn(32);
        var colors = all.AddRow("Colours", 32);
        foreach (var color in Enum.GetValues<ButtonColor>())
            colors.Captioned(color.ToString(), at => at.AddButton("Button", color, color switch
            {
                ButtonColor.Primary => "Collect",
                ButtonColor.Secondary => "Open",
                ButtonColor.Neutral => "Back",
                _ => "Delete",
            }));
        colors.Captioned("Disabled", at => at.AddButton("Button", ButtonColor.Primary, "Sold out")).Interactable = false;
        colors.Captioned("Hover", at => at.AddButton("Button", ButtonColor.Primary, "Hover")).OnPointerEnter(Finger);
        Press(colors.Captioned("Pressed", at => at.AddButton("Button", ButtonColor.Primary, "Pressed")));

        var contents = all.AddRow("Contents", 32);
        contents.Captioned("Price", at => at.AddButton("Button", ButtonColor.Secondary).WithPrice(CurrencyTypes.COINS, "1 200"));
        contents.Captioned("Icon and text", at => at.AddButton("Button", ButtonColor.Secondary).WithIcon("ad").WithText("Double it"));
        contents.Captioned("Icon", at => at.AddButton("Button", ButtonColor.Neutral).WithIcon("home"));
        contents.Captioned("Disabled price", at => at.AddButton("Button").WithPrice(CurrencyTypes.CRYSTALS, "60")).Interactable = false;
        contents.Captioned("Long text in little room", at =>
            at.AddButton("Button", ButtonColor.Primary, "Belohnung verdoppeln").Sized(260, 96));

        var kinds = all.AddRow("Kinds", 32);
        kinds.Captioned("Plain", at => at.AddButton<CustomButton>("Button", ButtonColor.Neutral, "Still"));
        var grey = kinds.Captioned("Can turn grey", at => at.AddButton<CustomButtonWithGrayscale>("Button", text: "Grey"));
        grey.OnClick(() => grey.SetInteractableState(!grey.IsVisualActive)).SetInteractableState(false);
        var tile = kinds.Captioned("Can be locked", at => at.AddLockableButton("Button", Art.Kit("tile_gold"), Art.Kit("tile")));
        tile.WithIcon("gift", 72).Sized(160, 120).OnClick(() => tile.SetLocked(!tile.IsLocked)).SetLocked(true);
        foreach (var (caption, isEnough, isActive) in new[] { ("Price", true, true), ("Too dear", false, true), ("And grey", false, false) })
        {
            var price = kinds.Captioned(caption, at => at.AddPriceButton("Button", text: "Upgrade"));
            price.TextNeededCoins = "1 200";
            price.SetInteractableState(isActive);
            price.SetIsEnoughCoinsState(isEnough);
        }

        var large = all.AddRow("Large", 48);
        large.Captioned("Hero", at => at.AddHeroButton("Play", "play", "PLAY"));
        large.Captioned("Big", at => at.AddBigButton("Next", ButtonColor.Primary, "Next mission").WithIcon("chevron", 50));
        large.Captioned("Hero, hover", at => at.AddHeroButton("Play", "play", "PLAY")).OnPointerEnter(Finger);

        var round = all.AddRow("Round", 32);
        round.Captioned("Neutral", at => at.AddRoundButton("Round", "settings"));
        round.Captioned("Primary", at => at.AddRoundButton("Round", "play", ButtonColor.Primary));
        round.Captioned("Secondary", at => at.AddRoundButton("Round", "info", ButtonColor.Secondary));
        round.Captioned("Hover", at => at.AddRoundButton("Round", "back")).OnPointerEnter(Finger);
        round.Captioned("Disabled", at => at.AddRoundButton("Round", "play", ButtonColor.Primary)).Interactable = false;
        round.Captioned("Small", at => at.AddSmallRoundButton("Round", "plus"));
        round.Captioned("Switch", at => at.AddSwitch("Switch", true));
        round.Captioned("Off", at => at.AddSwitch("Switch", false));
        round.Captioned("Checkbox", at => at.AddCheckbox("Checkbox", true));
        round.Captioned("Off", at => at.AddCheckbox("Checkbox", false));
    }

    public static void Plates()
    {
        var all = Stand.MakeColumn();
        var plates = all.AddRow("Plates", 32);
        plates.Captioned("Panel", at => at.AddRect("Panel").OnPanel().Sized(260, 220));
        plates.Captioned("Light panel", at => at.AddRect("Panel").OnLightPanel().Sized(200, 220));
        plates.Captioned("Well", at => at.AddRect("Panel").InWell().Sized(200, 120));
        plates.Captioned("Frame", at => at.AddRect("Panel").InFrame().Sized(360, 300));
        plates.Captioned("Tile", at => at.AddRect("Panel").OnTile().Sized(240, 240));
        plates.Captioned("Gold tile", at => at.AddRect("Panel").OnGoldTile().Sized(240, 240));

        var ribbons = all.AddRow("Ribbons", 32);
        ribbons.Captioned("Ribbon", at => at.AddRibbon("Ribbon", "Planets"));
        ribbons.Captioned("Teal ribbon", at => at.AddRibbon("Ribbon", "Windmill Cup", teal: true, Texts.PopupTitle));

        var tabs = all.AddRow("Tabs", 48, alignment: At.Bottom);
        var bar = tabs.AddTabs("Tabs");
        bar.AddTab("Offers", "Offers", Art.Icon("gift"));
        bar.AddTab("Parts", "Parts", Art.Icon("cards")).AddBadge("New", 3).OnCorner(new(-4, -8));
        bar.AddTab("Coins", "Coins", Art.Icon("coin"));
        var headers = tabs.AddColumn("Headers", 16, stretches: true).Sized(460);
        headers.AddAccordion("Frames", "cat_frames", "Frames");
        headers.AddAccordion("Wheels", "cat_wheels", "Wheels & tracks").IsOpen = true;

        var small = all.AddRow("Small", 40);
        small.Captioned("Currency slot", at => at.AddCounter(CurrencyTypes.COINS, 24_850));
        small.Captioned("Without a plus", at => at.AddCounter(CurrencyTypes.KEYCARDS, 12));
        small.Captioned("Badge", at => at.AddBadge("Badge", 3));
        small.Captioned("Sale", at => at.AddSaleBurst("Sale", "-40%"));
        small.Captioned("Level", at => at.AddLevelChip("Level", 9));
        small.Captioned("Keys", at => at.AddRow("Keys", 8)).AddKeycap("Key", "D");
        small.Object.Find("Keys/Keys")!.Rect!.AddKeycap("Key", "Space");
        small.Captioned("Spinner", at => at.AddSpinner("Spinner"));
    }

    public static void Bars()
    {
        var all = Stand.MakeColumn();
        foreach (var color in Enum.GetValues<BarColor>())
        {
            var row = all.AddRow(color.ToString(), 32);
            foreach (var value in new[] { 0, 0.02f, 0.3f, 0.7f, 1 }) row.AddProgressBar("Bar", color, value);
        }
        all.AddButton("Fill", ButtonColor.Secondary, "Fill them").OnClick(() =>
        {
            foreach (var bar in all.Object.GetAllBelow<CustomSliderUI>())
            {
                bar.Value = 0.1f;
                bar.FillTo(1);
            }
        });
        var tips = all.AddRow("Tooltips", 64);
        foreach (var edge in Enum.GetValues<Edge>()) tips.AddBubble(edge.ToString(), "Drag parts here", edge);
        tips.AddBubble("Long", "Wheels touch the ground best when their springs are neither too soft nor too hard.");
    }

    public static void Cards()
    {
        var all = Stand.MakeColumn();
        var plain = all.AddRow("Cards", 32);
        string[] parts = ["frame_1x1", "gyroscope", "turbine_basic", "wheel_big"];
        foreach (var rarity in Enum.GetValues<RarityType>())
            plain.AddPartCard(rarity.ToString(), rarity, Part(parts[(int)rarity])).Count = $"×{4 - (int)rarity}";
        plain.Object.Find("Rare")!.Rect!.AddBadge("New").OnCorner().SetActiveMark(hasNew: true, hasFree: false, hasAny: false);
        var locked = plain.AddPartCard("Locked", part: Part("wheel_big"));
        locked.IsLocked = true;
        locked.Condition = (Art.Icon("star"), "160");
        plain.AddPartCard("Empty");

        var owned = all.AddRow("Owned", 32);
        foreach (var (width, have, need) in new[] { (140f, 14, 20), (176, 3, -1), (220, 14, 20), (330, 14, 20), (220, 12, 10) })
        {
            var card = owned.AddPartCard("Wheel", RarityType.Common, Part("wheel_basic"), width);
            card.Level = "Lv 4";
            card.Progress = (have, need);
        }
        all.AddButton("Deal", ButtonColor.Secondary, "Show other parts").OnClick(() =>
        {
            foreach (var card in owned.Object.GetAllBelow<PartCard>())
            {
                var pick = App.Random.Next(parts.Length);
                card.Rarity = (RarityType)pick;
                card.Part = Part(parts[pick]);
                card.Progress = (App.Random.Next(30), 20);
            }
        });

        static Sprite Part(string name) => App.Assets.Sprite("parts/" + name);
    }

    public static void Lists()
    {
        var stage = Stand.MakeStage();
        var left = stage.AddColumn("Ranking", 16, new(48), stretches: true).InFrame().Pin(At.Left, new(80, 0), new(760, 1100));
        left.AddTextField("Name", "Captain Rusty", 16);
        var list = left.AddScrollList("List").Grow();
        for (var place = 1; place <= 40; place++) AddRank(list.Rows, place);

        var right = stage.AddRect("Tiles").OnPanel().Pin(At.Right, new(-80, 0), new(900, 1100));
        var tiles = right.AddScrollGrid("Grid", new(240, 240), 24).Stretch(new(24));
        for (var i = 0; i < 30; i++)
        {
            var tile = tiles.Rows.AddColumn("Tile", 8, new(20), stretches: true).OnTile();
            tile.AddLabel("Number", $"Mission {i + 1}", Texts.Section);
            tile.AddSpace();
            tile.AddButton("Race", ButtonColor.Primary, "Race");
        }
    }

    public static void Popup()
    {
        var canvas = Stand.MakeCanvas();
        canvas.AddButton("Again", ButtonColor.Secondary, "Open it again").Pin(At.Bottom, new(0, 60)).OnClick(() => Open(canvas));
        Open(canvas);
    }

    static void AddRank(Component list, int place)
    {
        var row = list.AddListRow($"Place {place}", isOwn: place == 7);
        if (place <= 3) row.AddIcon(new[] { "medal", "medal_silver", "medal_bronze" }[place - 1], 76);
        else row.AddText("Place", place.ToString(), Texts.Number with { Size = 44 }).Sized(76);
        row.AddText("Name", place == 7 ? "Captain Rusty" : $"Driver {place}").Grow();
        row.AddText("Time", $"0:{48 + place}.2", Texts.Number with { Color = Colors.Reward });
        if (place % 3 == 0) row.AddButton("Watch", ButtonColor.Secondary, "Watch").Sized(height: 72);
    }

    static void Open(Component canvas)
    {
        var popup = canvas.AddPopup("Popup", "New record", new(900, 620), () => canvas.Object.GetBelow<Popup>()!.Close());
        var body = popup.Body.AddColumn("Content", 24, alignment: At.Center).Stretch();
        body.AddIcon("medal", 200);
        body.AddLabel("Text", "You were 1.4 seconds faster than ever before on Windmill Ridge.", Texts.Label);
        var buttons = body.AddRow("Buttons", 16);
        buttons.AddButton("Share", ButtonColor.Secondary, "Watch it");
        buttons.AddButton("Next", ButtonColor.Primary, "Next race");
        popup.Open();
    }

    static void Press(CustomButton button)
    {
        button.OnPointerEnter(Finger);
        button.OnPointerDown(Finger);
    }
}
