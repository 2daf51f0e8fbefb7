namespace Dunetrekka.Game;

public sealed partial class PartUpgradeWindow
{
    const float PortraitWidth = 560, ProgressTop = 512, Gap = 16, ActionsHeight = 140, MostValuesHeight = 704;

    static readonly TextStyle Prose = Texts.Label with { Size = 30, Align = At.Left, Shrinks = false };

    Popup popup = null!;
    Button backdrop = null!;
    ApplyAnimatedButtonWithGrayscale upgrade = null!, buyExtra = null!;
    CustomButton info = null!, shop = null!;
    UITipAnchorComponent description = null!;
    PartShineAnimationUI shine = null!;
    Image rarityGlow = null!, downshine = null!, extraBought = null!;
    Label rarity = null!, category = null!, levelText = null!, planet = null!, nextCopy = null!, copiesLabel = null!, copiesValue = null!,
        notOwnedText = null!, extraHeader = null!, extraDescription = null!, extraLevelText = null!, modifierHeader = null!,
        modifierNote = null!;
    Group levelShine = null!;
    ParticleSystem levelSparks = null!;
    ScaleBumpAnimationUI levelBump = null!, copiesBump = null!;
    CardSliderAnimationUI cards = null!;
    Rect cardShortageAnchor = null!;
    Grid properties = null!;
    Stack values = null!, progressColumn = null!, notOwned = null!, copies = null!, extra = null!, extraLevel = null!, modifier = null!;

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", new(1700, 1030), Close);
        // Clear of the top bar in a low window. Its place belongs to the animation, so it hangs from a higher pivot.
        popup.Frame.Rect.Set(At.Center, At.Center, new(0.5f, 0.55f), default, popup.Frame.Rect.Size);
        backdrop = popup.AddBackdrop();
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        popup.Body.WithHoneycomb(new(-16, -8));
        var details = popup.Body.AddRect("Details").Stretch(new(PortraitWidth + 40, 0, 0, 0));
        ComposeValues(values = details.AddColumn("Values", Gap, stretches: true).Dock(Edge.Top));
        ComposeActions(details);
        var portrait = popup.Body.AddRect("Portrait").Dock(Edge.Left, PortraitWidth);
        ComposePicture(portrait.AddRect("Picture").InWell().Dock(Edge.Top, 500));
        ComposeProgress(progressColumn = portrait.AddColumn("Progress", Gap).Dock(Edge.Top, -1, new(0, ProgressTop, 0, 0)));
    }

    /// <summary>A few properties get a line each, and the window is no higher than what this part has to show.</summary>
    void FitToPart()
    {
        var tile = RoverPartPropertyUI.Size;
        properties.Columns = 1;
        properties.CellSize = tile with { X = 2 * tile.X + Gap };
        if (HeightOf(values) > MostValuesHeight)
        {
            properties.Columns = 2;
            properties.CellSize = tile;
        }
        var needed = Math.Max(ProgressTop + HeightOf(progressColumn), HeightOf(values) + ActionsHeight);
        popup.Frame.Rect.Height += needed - popup.Body.Height;

        static float HeightOf(Stack column)
        {
            App.Interface.LayOutNow(column.Object.Rect!);
            return column.Object.Rect!.Height;
        }
    }

    void ComposePicture(Rect well)
    {
        var lit = well.AddChild<ClipArea>("Light").Stretch(new(6));
        downshine = lit.AddHalo("Downshine", Color.White).Pin(At.Bottom, new(0, -170), new(900, 340));
        rarityGlow = lit.AddHalo("RarityGlow", Color.White).Pin(At.TopLeft, new(-90, 30), new(380, 150));
        shine = PartShineAnimationUI.AddTo(well, lit);
        rarity = well.AddLabel("Rarity", "", Texts.Button with { Color = Color.White, Align = At.Left })
            .Dock(Edge.Top, 56, new(28, 14, 110, 0));
        category = well.AddLabel("Category", "", Texts.Section).Dock(Edge.Bottom, 56, new(24, 0, 24, 12));
        info = well.AddRoundButton("Info", "info", size: 80).Pin(At.TopRight, new(-14, -14));
        description = info.AddTip();
    }

    void ComposeProgress(Stack column)
    {
        var level = column.AddRect("Level").Sized(PortraitWidth, 84);
        levelShine = level.AddHalo("Shine", Colors.Reward).Stretch(new(0, -50, 0, -50)).Object.Add(new Group { Alpha = 0 });
        levelSparks = level.AddParticles("Sparks", RewardParticles.Burst(14, EmitterShape.Circle(0.8f)), 80);
        levelText = level.AddLabel("Text", "", Texts.Title).Stretch();
        levelBump = levelText.Object.Add(new ScaleBumpAnimationUI { MaxScale = 1.4f });
        cards = column.AddCardSlider("Cards").Sized(420, 44);

        copies = column.AddRow("Copies", 12, alignment: At.Center).Sized(height: 72);
        copies.AddIcon("amount");
        copiesLabel = copies.AddLabel("Label", "", Texts.Label with { Size = 34, Wraps = false });
        copiesValue = copies.AddLabel("Value", "", Texts.PopupTitle with { Color = Colors.Reward, Wraps = false });
        copiesBump = copiesValue.Object.Add(new ScaleBumpAnimationUI { MaxScale = 1.7f });
        nextCopy = column.AddLabel("NextCopy", "", Texts.Label.Quiet with { Size = 32 }).Sized(PortraitWidth, 40);

        notOwned = column.AddRow("NotOwned", 16, new(24, 0, 24, 0)).OnLightPanel().Sized(PortraitWidth, 120);
        notOwned.AddIcon("lock", 72);
        notOwnedText = notOwned.AddLabel("Text", "", Prose).ShareRoom();
        planet = column.AddLabel("Planet", "", Texts.Section with { Color = Colors.Reward }).Sized(PortraitWidth, 56);
    }

    void ComposeValues(Stack column)
    {
        properties = column.AddGrid("Properties", RoverPartPropertyUI.Size, Gap, columns: 2).WithItems(RoverPartPropertyUI.AddTo);

        (modifier, modifierHeader, modifierNote) = AddBonus("Modifier", "modifier");
        modifierNote.Style = modifierNote.Style with { Color = Colors.Good };

        (extra, extraHeader, extraDescription) = AddBonus("Extra", "extra");
        buyExtra = extra.AddPriceButton("BuyExtra", color: ButtonColor.Neutral).OnClick(OnBuyExtraClick);
        buyExtra.Currency = null;
        extraBought = extra.AddIcon("check", 84);
        extraLevel = extra.AddColumn("Requirement", 4);
        extraLevel.AddIcon("lock");
        extraLevelText = extraLevel.AddLabel("Text", "", Texts.Label.Quiet).Sized(width: 220);

        (Stack Plate, Label Header, Label Body) AddBonus(string name, string icon)
        {
            var plate = column.AddRow(name, 24, new(24, 0, 24, 0)).InWell().Sized(height: 208);
            plate.AddIcon(icon, 84);
            var texts = plate.AddColumn("Texts", 4, alignment: At.Left, stretches: true).ShareRoom();
            return (plate, texts.AddLabel("Header", "", Texts.Section with { Align = At.Left, Color = Colors.Reward }),
                texts.AddLabel("Body", "", Prose));
        }
    }

    void ComposeActions(Rect details)
    {
        shop = details.AddButton("Shop", ButtonColor.Neutral).WithIcon("shop").WithText("").Pin(At.BottomLeft, new(0, 8));
        upgrade = details.AddPriceButton("Upgrade", text: "", isBig: true).AsMain().Pin(At.BottomRight);
        upgrade.Currency = null;
        cardShortageAnchor = upgrade.AddRect("CardShortage").IgnoringLayout().Pin(At.Top, default, default);
    }
}
