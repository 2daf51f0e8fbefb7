using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The small motions that draw the eye: bumps, shines and loops.</summary>
static class AccentExhibit
{
    public static void Build()
    {
        var cases = new Showcases(3, new(610, 400));
        cases.Add<ScaleBumpAnimationUI>(box => box.AddIcon("coin", 160).Pin(At.Center).Object.Add<ScaleBumpAnimationUI>().Play);
        cases.Add<ScaleAndRotateBumpAnimationUI>(box =>
            box.AddIcon("bell", 160).Pin(At.Center).Object.Add<ScaleAndRotateBumpAnimationUI>().Play);
        cases.Add<ScaleAndBlinkLoopImageAnimation>(box =>
        {
            var plate = AddPlate(box, "Free");
            var blink = plate.AddRect("Blink").OnGoldTile().Stretch().Get<Image>()!.Colored(Color.Clear);
            blink.Effects = new(Flash: 1);
            var idle = plate.Object.Add(new ScaleAndBlinkLoopImageAnimation(blink));
            return Showcases.Replay(() => idle.GetLoopAnimation());
        });
        cases.Add<RunningShineAnimationUI>(box =>
        {
            var shine = AddPlate(box, "Full").AddRect("Inside").Stretch(new(12)).AddRunningShine("Shine");
            return Showcases.Replay(() => shine.GetRunningShineAnimation().Looped());
        });
        cases.Add<ButtonHorizontalShineFXUI>(box => Showcases.SwitchOffAndOn(AddPlate(box, "Buy").AddCrossingShine("Shine", new(12))));
        cases.Add<ExpRewardAvailableAnimationUI>(box =>
        {
            var plate = AddPlate(box, "Open");
            var waiting = plate.Object.Add(new ExpRewardAvailableAnimationUI(plate.Get<Image>()!, plate.Object.GetBelow<Label>()!.Rect));
            return Showcases.Replay(waiting.DOItemAvailableAnimation);
        });
        cases.Add<FlagNewAnimation>(box => Showcases.SwitchOffAndOn(box.AddIcon("flag", 160).Pin(At.Center).Object.Add<FlagNewAnimation>()));
        cases.Add<FourLineBorderAnimation>(box => Showcases.SwitchOffAndOn(
            box.AddRect("Tile").OnTile().Pin(At.Center, default, new(420, 220)).AddTracedBorder("Border", Colors.Reward)));
        cases.Add<AnimationItemListAppear>(box =>
        {
            var list = box.AddColumn("List", 8).Pin(At.Center);
            var items = new[] { "First", "Second", "Locked" }.Select(text => AddItem(list, text)).ToArray();
            return Showcases.Replay(() => items.Aggregate(new Sequence(), (all, item) => all.Append(item.Appear())));
        });
    }

    static Rect AddPlate(Rect box, string text)
    {
        var plate = box.AddRect("Plate").OnGoldTile().Pin(At.Center, default, new(380, 140));
        plate.AddLabel("Text", text, Texts.BigButton).Stretch();
        return plate;
    }

    static AnimationItemListAppear AddItem(Component list, string text)
    {
        var item = list.AddRect(text).Sized(420, 72);
        var body = item.AddRect("Body").OnLightPanel().Stretch();
        body.AddLabel("Text", text, Texts.Number).Stretch();
        return item.Object.Add(new AnimationItemListAppear(body) { Locked = text == "Locked" });
    }
}
