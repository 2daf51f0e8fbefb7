using Dunetrekka.Contract;
using Dunetrekka.Game.Tests.UI;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.UI;

public class SmallAnimationTests : WidgetTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_card_flips_through_its_parts_and_a_flip_that_is_cut_short_leaves_nothing_faded(bool isBorderFixed)
    {
        Workshop.Stock();
        var catalogue = RoverPartsManager.Instance;
        var parts = catalogue.GetAllItemsID().Select(catalogue.GetGameItemByID).Take(3).ToList();
        parts[1].Rarity = RarityType.Epic;
        var picture = Stage.AddImage("Part", null);
        var border = Stage.AddImage("Border", null);
        var title = Stage.AddLabel("Title", "");
        var flips = picture.Object.Add(new UISpriteRotationAnimation(picture, border, title) { FixedBorder = isBorderFixed });
        flips.SetParts(parts);
        foreach (var next in new[] { 1, 2, 0, 1 })
        {
            flips.GetSpriteRotationSequence();
            Run.Host.StepSeconds(1);
            Assert.Equal((parts[next].IconModelElement, 1f), (picture.Sprite, picture.Color.A));
        }
        Assert.Equal(isBorderFixed ? (null, "") : (Art.Kit("border_epic"), "Epic part"), (border.Sprite, title.Text));

        flips.GetSpriteRotationSequence();
        Run.Host.StepSeconds(0.2);
        picture.Object.Active = false;
        Assert.Equal((1f, 1f), (picture.Color.A, border.Color.A));
        Assert.Equal(0, flips.GetSpriteRotationSequence().Duration);

        picture.Object.Active = true;
        flips.SetParts(parts[..1]);
        Assert.Equal(0, flips.GetSpriteRotationSequence().Duration);
    }

    [Theory]
    [InlineData(false, false, 0.375)]
    [InlineData(false, true, 0.775)]
    [InlineData(true, true, 2.275)]
    public void A_glow_flares_up_and_ends_faded_usual_or_idle(bool isIdleEnding, bool isAnimToDefault, double seconds)
    {
        var glow = Stage.AddBackgroundShine("Glow", 400);
        var top = glow.Object.Find("Top")!.Get<Image>()!;
        Assert.Equal(seconds, glow.GetAnimationSequence(isIdleEnding, isAnimToDefault).Duration, 0.001);
        Run.Host.StepSeconds(3);

        var color = isIdleEnding ? glow.TopIdleColor : isAnimToDefault ? glow.TopDefaultColor : glow.TopMaxColor.WithAlpha(0);
        Assert.Equal(color.ToHex(), top.Color.ToHex());
        Assert.Equal(color.A, top.Color.A, 0.001);
        Assert.Equal(isAnimToDefault ? 1 : glow.TopMaxScale, top.Object.LocalScale.X, 0.001);
    }
}
