namespace Dunetrekka.Game;

/// <summary>What the screen is made of. The grid has the same room in both states, and nothing lies on it.</summary>
partial class RoverConstructorScreen
{
    const float FromEdge = 24, BelowTopBar = 150, ListsWidth = 584, PlayWidth = 500;

    /// <summary>In a wide window; in a narrow one the work area shrinks the grid to its room.</summary>
    const float Cell = 116;

    static readonly Margins GridRoom = new(632, 360, 268, 330);

    GridFrame grid = null!;
    Rect mainStateParent = null!, partsStateParent = null!;
    AnimatedButtonWithGrayscale play = null!, delete = null!, partsButton = null!;
    AnimatedButtonWithGrayscale shop = null!, agendas = null!, hints = null!, roulette = null!;
    NotificationMark partsMark = null!, shopMark = null!, agendaMark = null!, hintsMark = null!, missionsMark = null!;
    SceneObject partsUpgradeAvailable = null!;
    Image planetIcon = null!, behindLockedAgendas = null!;
    Label planetName = null!, farmingInfo = null!;
    MainMenuPlanetSelectUI missionStrip = null!;
    TaskListContainerUI tasks = null!;
    TutorialPointersController hand = null!;
    UITipAnchorComponent playBubbleTip = null!, cargoTip = null!;

    protected internal override void Compose()
    {
        var workArea = this.AddChild<Stage>("Still").AddRect("Room").Stretch(GridRoom).AddChild<CanvasScalerOverrider>("WorkArea").Pin(At.Bottom);
        var place = workArea.AddChild<NonDrawingGraphicUI>("Grid").Pin(At.Bottom, default, Cell * Lattice.Area.Size);
        grid = place.Object.Add<GridFrame>();
        place.Object.Add<GridPartMoverUI>();

        var stage = this.AddFullStage("Stage").AddRect("Widgets").Stretch();
        var middle = GridRoom with { Top = BelowTopBar, Bottom = FromEdge };
        tasks = TaskListContainerUI.AddTo(stage.AddRect("Middle").Stretch(middle)).Pin(At.Bottom);
        cargoTip = tasks.AddTip(UITip.TipAnchor.Right, InGameText.BUBBLE_WITHOUT_CARGO, InGameText.WITHOUT_CARGO);
        ComposeMain(mainStateParent = stage.AddRect("Main").Stretch(), middle);
        ComposeParts(partsStateParent = stage.AddRect("Parts").Stretch());
        hand = TutorialPointersController.AddTo(stage);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = stage });
    }

    void ComposeMain(Rect main, Margins middleMargins)
    {
        var planet = main.AddRow("Planet", 16, new(20, 12, 36, 12)).OnPanel().Pin(At.TopLeft, new(FromEdge, -BelowTopBar));
        planetIcon = planet.AddIcon("planets", 100);
        planetName = planet.AddLabel("Name", "", Texts.PopupTitle with { Wraps = false });

        var middle = main.AddRect("Middle").Stretch(middleMargins);
        UIOfferConstuctorContainer.Make(middle).Pin(At.TopRight);
        missionStrip = MainMenuPlanetSelectUI.AddTo(middle).Pin(At.Top);
        missionsMark = missionStrip.Button.Body.AddBadge("Mark").OnCorner(new(-24, 14));
        farmingInfo = middle.AddRow("Info", 0, new(32, 20, 32, 24)).OnPanel().Pin(At.Bottom, new(0, 24))
            .AddLabel("Text", "", Texts.Label with { Size = 32, Shrinks = false }).Sized(width: 390);

        var tiles = main.AddColumn("Tiles", 20).Pin(At.TopRight, new(-FromEdge, -BelowTopBar - 8));
        shopMark = (shop = tiles.AddMenuTile("Shop", "shop")).AddMark();
        var belowStrip = shop.AddRect("Tip").Sized(0, 0).IgnoringLayout().Pin(At.BottomLeft, new(0, 22));
        shopMark.Tip = belowStrip.AddShortTip(UITip.TipAnchor.Right, InGameText.BUBBLE_NEW_PACK_SHOP);
        var agendasPlace = tiles.AddRow("AgendasPlace").WithBackground(Art.Kit("button_disabled"));
        behindLockedAgendas = agendasPlace.Get<Image>()!;
        agendaMark = (agendas = agendasPlace.AddMenuTile("Agendas", "tasks")).AddMark();
        hintsMark = (hints = tiles.AddMenuTile("Hints", "hint")).AddMark();
        roulette = tiles.AddMenuTile("Roulette", "bell");

        partsButton = main.AddBigButton("Parts", ButtonColor.Secondary).WithIcon("parts", 124).WithText("", Texts.Title with { Size = 84 })
            .Sized(420, 168).Pin(At.BottomLeft, new(FromEdge));
        partsMark = partsButton.AddMark();
        partsMark.Tip = PartsBubbleTip = partsButton.AddShortTip(UITip.TipAnchor.Down, InGameText.BUBBLE_NEW_PARTS);
        partsUpgradeAvailable = partsButton.Body.AddBouncingArrow(76).IgnoringLayout().Pin(At.TopLeft, new(-10, 22)).Object;

        play = main.AddHeroButton("Play", "play", "").Sized(PlayWidth).Pin(At.BottomRight, new(-FromEdge, FromEdge));
        playBubbleTip = play.AddShortTip(UITip.TipAnchor.Down, InGameText.BUBBLE_START_RACE);
    }

    void ComposeParts(Rect parts)
    {
        var panel = parts.AddRect("Lists").OnPanel().Dock(Edge.Left, ListsWidth, new(FromEdge, BelowTopBar, 0, FromEdge));
        partsScroll = panel.AddScrollList("Scroll", 14, new(14, 8, 14, 8)).Stretch(new(2, 10, 11, 10));
        partsScroll.Scroll.VerticalScrollbarSpacing = 4;
        categories = [.. Groups.Select(kind => PartsCategorySelectUI.AddTo(partsScroll, panel, kind.Icon, kind.Title))];
        foreach (var category in categories) category.Opening += seconds => BringIntoView(category, seconds);
        categories[^1].SetCategoryStateInstant(true);

        // Where the other state has nothing: it asks no question, so no late or early click may hit it.
        delete = parts.AddMenuTile("Delete", "trash", ButtonColor.Danger).AsWary().Pin(At.BottomLeft, new(GridRoom.Left, FromEdge));
    }
}
