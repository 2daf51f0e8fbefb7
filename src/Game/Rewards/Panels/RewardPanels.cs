using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The layouts of the panels: large for the reveal, and as bare cards for the summary.</summary>
static class RewardPanels
{
    const float LargeCard = 440, SmallCard = 240;
    static readonly Vector2 Middle = new(0, 110), Below = new(0, -290);
    static readonly TextStyle Amount = Texts.HeroButton with { Color = Color.White, Wraps = false };

    public static UIRewardWindowItemAnimation AddLargeRewardView(this Component parent, string name, ParticleSystem confetti)
    {
        var view = parent.AddRect(name);
        return view.Object.Add(new UIRewardWindowItemAnimation
        {
            Currency = LargeCurrency(view.AddRect("Currency")), Part = LargePart(view.AddRect("Part"), confetti),
            Skin = Skin(view.AddRect("Skin"), confetti), StarPass = StarPass(view.AddRect("StarPass")),
        });
    }

    public static UIRewardWindowItemAnimation AddSmallRewardView(this Component parent, string name)
    {
        var view = parent.AddCardPlace(name, SmallCard);
        return view.Object.Add(new UIRewardWindowItemAnimation
        {
            Currency = SmallCurrency(view.AddRect("Currency")), Part = SmallPart(view.AddRect("Part")),
            Skin = Skin(view.AddRect("Skin"), confetti: null), Planet = view.AddPlanetTitle("Planet", SmallCard),
        });
    }

    static UIRewardWindowCurrencyComponent LargeCurrency(Rect panel)
    {
        var shine = AddShine(panel);
        return panel.Object.Add(new UIRewardWindowCurrencyComponent
        {
            ShineContainer = shine, ShineImage = shine.AddHalo("Halo", Color.White.WithAlpha(0.8f)).Stretch(),
            Header = AddHeader(panel),
            CurrencyImage = panel.AddPicture("Heap", RewardArt.Present, 560).Pin(At.Center, Middle + new Vector2(0, 70)),
            RewardValue = panel.AddLabel("Value", "", Amount).Pin(At.Center, new(0, -160), new(1000, 140)),
            BarHeader = panel.AddLabel("Owned", "", Texts.Section).Pin(At.Center, Below, new(800, 48)),
            CurrencyBar = AddCounter(panel, Below - new Vector2(0, 84)),
        });
    }

    static UIRewardWindowCurrencyComponent SmallCurrency(Rect panel)
    {
        var card = panel.AddCardFace("Card", RewardArt.CardOfMoney, SmallCard);
        return panel.Object.Add(new UIRewardWindowCurrencyComponent
        {
            CurrencyContainer = card.Rect, CurrencyImage = card.AddCardPicture("Heap"), RewardValue = card.AddCardText("Value", 36),
        });
    }

    static UIRewardWindowPartComponent LargePart(Rect panel, ParticleSystem confetti)
    {
        var shine = AddShine(panel);
        var usual = shine.AddRect("Usual").Stretch();
        var burst = AddStarburst(shine);
        var card = panel.AddRewardPartCard("Card", LargeCard).Pin(At.Center, Middle);
        var bar = panel.AddRect("Bar").Pin(At.Center, Below);
        bar.Object.LocalScale = new(1.5f);
        return panel.Object.Add(new UIRewardWindowPartComponent(card, AddGlow(card), AddNewBackground(card), AddNewShow(card, confetti))
        {
            ShineContainer = shine, ShineImage = usual.AddHalo("Halo", Color.White).Stretch(), DefaultShineContainer = usual,
            NewShineContainer = burst,
            Header = AddHeader(panel), RewardValue = card.AddCardText("Value"),
            PartsBar = bar.AddCardSlider("Cards", CardSliderHeader.Always), CurrencySlot = AddCounter(panel, Below),
        });
    }

    static UIRewardWindowPartComponent SmallPart(Rect panel)
    {
        var card = panel.AddRewardPartCard("Card", SmallCard);
        return panel.Object.Add(new UIRewardWindowPartComponent(card, AddGlow(card), AddNewBackground(card), AddNewShow(card, null))
        {
            RewardValue = card.AddCardText("Value", 36), CheckAddedValueEqualsExtraValue = true,
        });
    }

    /// <param name="confetti">None in the summary.</param>
    static UIRewardWindowPilotSkinComponent Skin(Rect panel, ParticleSystem? confetti)
    {
        var shine = confetti is null ? null : AddShine(panel);
        var card = shine is null ? panel.AddCardFace("Card", RewardArt.CardOfThings, SmallCard)
            : panel.AddCardFace("Card", RewardArt.CardOfThings, 1.25f * LargeCard).Pin(At.Center, Middle / 2);
        var background = AddNewBackground(card);
        var pilot = card.AddCardPilot();
        return panel.Object.Add(new UIRewardWindowPilotSkinComponent(card.Rect, background, pilot, pilot.AddClothesFrames())
        {
            ShineContainer = shine, ShineImage = shine?.AddHalo("Halo", Color.White).Stretch(),
            NewShineContainer = shine is null ? null : AddStarburst(shine), Header = shine is null ? null : AddHeader(panel),
            Caption = card.AddCardText("Caption", 32), NewShow = AddNewShow(card, confetti),
        });
    }

    static UIRewardWindowStarPassComponent StarPass(Rect panel)
    {
        var shine = AddShine(panel);
        AddStarburst(shine);
        var pass = panel.AddImage("Pass", RewardArt.StarPass).Pin(At.Center, Middle, 2 * RewardArt.StarPass.Size);
        var glow = pass.AddImage("Glow", RewardArt.StarPass).Stretch();
        glow.Effects = new(Flash: 1);
        var big = AddStars(16, 190);
        var small = AddStars(40, 130);
        var caption = panel.AddRibbon("Caption", "").Pin(At.Center, Below, new(900, 104));
        return panel.Object.Add(new UIRewardWindowStarPassComponent(pass.Rect, glow, big, small, caption)
        {
            NeedAnimation = true, ShineContainer = shine,
        });

        ParticleSystem AddStars(int count, float scale) =>
            panel.AddParticles("Stars", RewardParticles.Burst(count, EmitterShape.Circle(2)), scale, Middle);
    }

    static Sign AddHeader(Rect panel) => panel.AddRibbon("Header", "").Pin(At.Center, new(0, 530), new(900, 104));

    static Rect AddShine(Rect panel) => panel.AddRect("Shine").Pin(At.Center, Middle, new(1300));

    static Rect AddStarburst(Rect shine) => shine.AddImage("Starburst", RewardArt.Named("starburst")).Stretch(new(40)).Rect;

    /// <summary>Adds a glow between a card and its picture.</summary>
    static Image AddGlow(Component card)
    {
        var glow = card.AddHalo("Glow", Color.White).Over(20, 18, 180, 180);
        glow.Object.SiblingIndex = 0;
        return glow;
    }

    static Rect AddNewBackground(Component card)
    {
        var light = card.AddImage("NewBackground", RewardArt.Named("starburst")).Over(22, 20, 176, 176).Colored(Color.White.WithAlpha(0.6f));
        light.Object.SiblingIndex = 0;
        return light.Rect;
    }

    static NewRewardShow AddNewShow(Component card, ParticleSystem? confetti)
    {
        var size = card.Object.Rect!.Size;
        var block = card.AddCardPlace("NewShow", size.X);
        var streak = block.AddChild<ClipArea>("Window").Over(10, 10, 200, 256).AddImage("Streak", Art.Kit("shine"))
            .Pin(At.Center, default, size * new Vector2(0.5f, 1.4f));
        streak.Object.LocalRotation = -18;
        return block.Object.Add(new NewRewardShow(block.AddNewFlag(), streak.Rect, confetti));
    }

    static CurrencySlot AddCounter(Rect panel, Vector2 place)
    {
        var holder = panel.AddRect("Counter").Pin(At.Center, place);
        holder.Object.LocalScale = new(1.3f);
        var counter = holder.AddCurrencySlot("Slot").Pin(At.Center);
        counter.SetButtonsState(false);
        return counter;
    }
}
