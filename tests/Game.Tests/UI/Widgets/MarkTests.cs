using Dunetrekka.Game.Tests.Data;

namespace Dunetrekka.Game.Tests.UI;

public class MarkTests : WidgetTests
{
    [Theory]
    [InlineData(true, true, 3, true, "NEW!")]
    [InlineData(false, true, 3, true, "FREE!")]
    [InlineData(false, false, 3, true, "3")]
    [InlineData(false, false, 3, false, "!")]
    [InlineData(false, false, 0, true, "")]
    public void New_wins_over_free_and_either_hides_the_count(bool hasNew, bool hasFree, int count, bool isExact, string shown)
    {
        var mark = Stage.AddBadge("Mark", 7, isExact);
        mark.Refresh(new News(hasNew, hasFree, count));
        Assert.Equal(shown, Shown(mark));
    }

    [Fact]
    public void A_mark_opens_its_tip_only_when_allowed_and_while_something_is_new()
    {
        var mark = Stage.AddBadge("Mark");
        mark.Tip = mark.Object.Add(new UITipAnchorComponent { Body = InGameText.DAILY_DEALS });
        foreach (var (allows, hasNew, shows) in new[] { (false, true, false), (true, true, true), (true, false, false) })
        {
            mark.AllowTip = allows;
            mark.Refresh(new News(hasNew, true, 1));
            Run.Host.StepSeconds(1);
            Assert.Equal(shows, mark.Tip.IsShowing);
        }
    }

    [Fact]
    public void A_marker_of_the_star_road_is_reached_with_exactly_its_stars()
    {
        SmallGame.Begin();
        SmallGame.WinStars(9);
        var marker = Stage.AddStarRoadMarker("Marker");
        foreach (var (stars, art) in new[] { (9, "road_marker"), (10, "road_marker_locked") })
        {
            marker.Init(stars);
            Assert.Equal((stars.ToString(), Art.Kit(art)), (Shown(marker), marker.Get<Image>()!.Sprite));
        }
    }

    [Fact]
    public void A_notification_pops_up_and_bumps_until_it_is_cleared()
    {
        var icon = Stage.AddNotificationIcon("Icon", Art.Icon("cargo"));
        var picture = icon.Object.Children[0];
        icon.CreateAnimation();
        Run.Host.StepSeconds(3.2);
        Assert.Equal(1.2, picture.Scale.X / Stage.Object.Scale.X, 0.01);

        icon.ClearAnimation();
        Run.Host.StepSeconds(6.6);
        Assert.Equal((0f, 1f), (icon.Object.LocalScale.X, picture.LocalScale.X));
    }

    [Fact]
    public void A_speech_bubble_only_bounces_on_a_click_and_shrinks_before_it_goes()
    {
        var speech = Stage.AddView("Speech", new BubbleSpeechViewUI());
        speech.SetInfo("Rusty", "More wheels!");
        speech.Open();
        Run.Host.StepSeconds(0.5);
        var bubble = speech.Object.GetBelow<Bubble>()!.Object;
        var size = bubble.Scale.X;

        Run.Host.Click(bubble.Rect!.WorldCenter);
        Run.Host.StepSeconds(0.28);
        Assert.True(bubble.Scale.X < size / 2);
        Run.Host.StepSeconds(0.5);
        Assert.Equal((true, size), (speech.IsActive, bubble.Scale.X));

        speech.Close();
        Assert.True(speech.Object.Active);
        Run.Host.StepSeconds(0.5);
        Assert.False(speech.Object.Active);
    }

    sealed record News(bool HasNew, bool HasFree, int TargetsCount) : INotifier;
}
