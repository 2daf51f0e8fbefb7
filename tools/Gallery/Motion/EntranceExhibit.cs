using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The entrances that elements of windows can make.</summary>
static class EntranceExhibit
{
    public static void Build()
    {
        var cases = new Showcases(4, new(460, 400));
        Add(box => box.AddRect("Place").Pin(At.Center, default, new(380, 120))
            .AddRect("Plate").OnTile().Stretch().Object.Add<AnchorScaleAnimationUI>());
        Add(box => box.AddHalo("Halo", Color.White).Pin(At.Center).Object.Add(new ColorAnimationUI { FinishColor = Colors.Good }));
        Add(box => AddIcon(box, "cards").Add<FadeFromPositionAnimationUI>());
        Add(box => AddIcon(box, "medal").Add<FadeScaleAnimationUI>());
        Add(box =>
        {
            var chest = box.AddPicture("Chest", App.Assets.Sprite("ui/chests/chest_rare"), 220).Pin(At.Center);
            var mask = chest.AddPicture("Mask", chest.Sprite!, 220).Pin(At.Center);
            mask.Effects = new(Flash: 1);
            return chest.Object.Add(new FadeScaleWithMaskAnimationUI(mask));
        });
        Add(box =>
        {
            box.OnLight(LightColor.Gold);
            return box.Object.Add(new LetterboxingAnimationUI(AddBar(Edge.Top), AddBar(Edge.Bottom)) { Height = 60 });

            Rect AddBar(Edge edge) => box.AddColor("Bar", Color.Black).Dock(edge, 0).Rect;
        });
        Add(box => AddIcon(box, "star").Add<ScaleAnimationUI>());
        Add(box => box.AddLabel("Gain", "+250", Texts.Title).Stretch().Object.Add(new TextColorScaleAnimationUI { ColorTo = Colors.Good }));
        Add(AddDoubledCoins);
        cases.Add<RaceStatsHeaderAnimationUI>(box =>
        {
            var header = AddHeader(box);
            return Enter(header, () => header.GetAnimationSequence().Append(header.GetHeaderSequence()));
        });
        Add(box => box.AddLabel("Row", "Simply there", Texts.Number).Stretch().Object.Add<RaceStatsPropertyAnimationUI>());

        void Add<T>(Func<Rect, T> compose) where T : BaseWindowElementAnimationUI => cases.Add<T>(box =>
        {
            var animation = compose(box);
            return Enter(animation, animation.GetAnimationSequence);
        });
    }

    static Action Enter(BaseWindowElementAnimationUI animation, Func<Tween?> begin)
    {
        animation.SetInitialValues();
        return Showcases.Replay(() =>
        {
            animation.SetInitialValues();
            return begin();
        });
    }

    static SceneObject AddIcon(Rect box, string icon) => box.AddIcon(icon, 160).Pin(At.Center).Object;

    static AdsContainerAnimationUI AddDoubledCoins(Rect box)
    {
        var offer = box.AddRect("Offer").Pin(At.Center, default, new(340, 250));
        var ground = offer.AddRect("Ground").OnGoldTile().Stretch();
        var both = offer.AddRect("CoinsX2").Pin(At.Center, new(0, 44));
        var coins = both.AddIcon("coin", 100).Pin(At.Center, new(-50, 0));
        var twice = both.AddLabel("X2", "×2", Texts.Title).Pin(At.Center, new(36, 0));
        var button = offer.AddRect("Place").Pin(At.Center, new(0, -60));
        button.AddButton("Watch", ButtonColor.Primary, "Watch").Sized(height: 72).Pin(At.Center);
        return offer.Object.Add(new AdsContainerAnimationUI(ground, both, coins.Rect, twice.Rect, button.Object.Add<FadeScaleAnimationUI>()));
    }

    static RaceStatsHeaderAnimationUI AddHeader(Rect box)
    {
        var place = box.AddRect("Place").Pin(At.Center, new(0, 30), new(380, 120));
        var band = place.AddRect("Band").OnGoldTile().Stretch();
        var fader = band.AddRect("Fader").OnGoldTile().Stretch().Get<Image>()!;
        fader.Effects = new(Flash: 1);
        var title = place.AddLabel("Title", "Finish!", Texts.Title).Stretch();
        var extra = box.AddChild<ClipArea>("Line").Pin(At.Center, new(0, -60), new(380, 56))
            .AddLabel("Extra", "New record", Texts.Number).Stretch();
        return band.Object.Add(new RaceStatsHeaderAnimationUI(title, extra, fader));
    }
}
