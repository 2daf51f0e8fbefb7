using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests.UI;

public class SliderTests : WidgetTests
{
    [Theory]
    [InlineData(0, 10, 2.5, 2, 0.2)]
    [InlineData(0, 10, 3.5, 4, 0.4)]
    [InlineData(-4, 0, -2.5, -2, 0.5)]
    [InlineData(0, 10, 12, 10, 1)]
    [InlineData(5, 5, 5, 5, 0)]
    [InlineData(20, 10, 25, 10, 1)]
    public void A_bar_keeps_its_value_in_any_range_and_its_shine_on_the_fill(float min, float max, float value, float kept, double share)
    {
        var bar = Stage.AddProgressBar("Bar", BarColor.Gold);
        bar.WholeNumbers = true;
        (bar.MinValue, bar.MaxValue) = (min, max);
        bar.Value = value;
        Assert.Equal(kept, bar.Value);
        Assert.Equal(share, bar.NormalizedValue, 0.001);

        var shine = bar.Track.AddRect("Shine");
        CustomSliderUIHelper.SnapToValue(bar, shine, 1);
        Assert.Equal(bar.FillRect.Rect.WorldArea.Max.X, shine.WorldArea.Max.X, 0.01);
        Assert.Equal(max > min ? bar.Way / (max - min) : 0, shine.Width, 0.01);
    }

    [Theory]
    [InlineData(10, -3, "10 9 8 7", 3)]
    [InlineData(0, 2, "0 1 2", 2)]
    [InlineData(5, 0, "5", 0)]
    [InlineData(0, 6, "0 1 2 3 4 5 6", 4)]
    public void A_text_counts_through_whole_numbers_with_a_few_ticks(int from, int by, string numbers, int ticks)
    {
        var text = Stage.AddCountingText("Number");
        List<string> seen = [];
        text.AnimateText("{0}", by, [from]).OnUpdate(() => seen.Add(text.Label.Text));
        text.PlayAnimateTextAudio(by);
        Run.Host.StepSeconds(1);
        Assert.Equal(numbers, string.Join(" ", seen.Distinct()));
        Assert.Equal(Enumerable.Repeat(AudioClipsEnum.ScoreTick, ticks), Heard);
    }

    [Theory]
    [InlineData(2, 5, 10, "7/10", 0.7, false)]
    [InlineData(2, 0, 10, "2/10", 0.2, false)]
    [InlineData(6, 4, 10, "10/10|Ready to upgrade", 1, true)]
    [InlineData(8, 5, 10, "13/10|Ready to upgrade", 1, true)]
    [InlineData(25, -10, 10, "15/10|Ready to upgrade", 1, true)]
    [InlineData(13, -10, 10, "3/10", 0.3, false)]
    [InlineData(13, -10, 20, "3/20", 0.15, false)]
    [InlineData(13, -10, 0, "Top level", 1, false)]
    [InlineData(4, 3, -1, "Top level", 1, false)]
    public void A_card_slider_ends_a_change_as_it_would_show_the_result_at_once(
        int have, int gain, int need, string shown, double fill, bool isFull)
    {
        var (moved, set) = (Stage.AddCardSlider("Moved", CardSliderHeader.WhenFull), Stage.AddCardSlider("Set", CardSliderHeader.WhenFull));
        moved.SetValue(have, 10);
        moved.SetAnimatedValue(have, gain, need);
        set.SetValue(have + gain, need);
        Run.Host.StepSeconds(1.5);

        foreach (var slider in new[] { moved, set })
        {
            Assert.Equal(shown, Shown(slider));
            Assert.Equal(fill, slider.Slider.Value, 0.001);
            var color = isFull ? slider.SliderFullColor : need > 0 ? slider.SliderDefaultColor : slider.SliderMaxColor;
            Assert.Equal(color.ToHex(), slider.Slider.FillRect.Color.ToHex());
            Assert.Equal((isFull, isFull), (Moves(slider, "Arrow/upgrade"), Moves(slider, "Bar/Track/Shine/Strip")));
        }
    }

    [Theory]
    [InlineData(5, 5, "10/100", 1, false)]
    [InlineData(80, 20, "100/100", 2, false)]
    [InlineData(80, -30, "50/100", 0, true)]
    [InlineData(5, -5, "0/100", 0, false)]
    public void Experience_flashes_at_a_gain_and_again_when_full_and_only_a_sum_of_nothing_empties_it(
        int have, int gain, string shown, int flashes, bool hasRunningShine)
    {
        var level = Stage.AddExpSlider("Level");
        var bar = level.Object.GetBelow<ExpSliderAnimationUI>()!;
        level.SetValue(have, 100, "4");
        level.SetAnimatedValue(have, gain, 100);
        List<(bool IsLit, bool Runs)> frames = [];
        for (var i = 0; i < 90; i++, Run.Host.Step())
            frames.Add((bar.Slider.Track.Object.LocalScale.Y > 1.2f, bar.Slider.FillRect.Object.Find("RunningShine")!.Active));

        Assert.Equal((shown, (false, false)), (Shown(bar), frames[^1]));
        Assert.Equal(flashes, frames.Zip(frames.Skip(1)).Count(pair => pair is ({ IsLit: false }, { IsLit: true })));
        Assert.Equal(hasRunningShine, frames.Exists(frame => frame.Runs));
    }

    [Fact]
    public void A_gain_across_the_maximum_shares_its_time_around_a_bump()
    {
        var slider = Stage.AddCardSlider("Cards", isShop: true);
        slider.SetValue(8, 10, RarityType.Epic);
        var change = slider.SetAnimatedValue(8, 5, 10);
        Assert.Equal(0.6, change.Duration, 0.001);

        Run.Host.Step(16);
        Assert.Equal("10/10", Shown(slider));
        Assert.True(slider.Slider.Object.LocalScale.X > 1.03 && slider.CardIcon!.IsRunning);
        Run.Host.Step(6);
        Assert.False(slider.CardIcon!.IsRunning || Moves(slider, "Arrow/upgrade"));
    }

    [Fact]
    public void A_change_in_the_middle_of_another_leaves_nothing_of_the_first()
    {
        var slider = Stage.AddCardSlider("Cards");
        slider.SetValue(18, 20);
        slider.SetAnimatedValue(18, -4, 20);
        Run.Host.Step(9);
        slider.SetAnimatedValue(14, -4, 20);
        Run.Host.StepSeconds(1.5);
        Assert.Equal(("10/20", 1f), (Shown(slider), slider.Slider.Track.Object.LocalScale.X));

        slider.SetAnimatedValue(10, 10, 20);
        Run.Host.Step(5);
        slider.SetAnimatedValue(20, 1, 20);
        slider.SetValue(1, 4);
        Run.Host.StepSeconds(1.5);
        Assert.Equal(("1/4", slider.SliderDefaultColor), (Shown(slider), slider.Slider.FillRect.Color));
    }

    [Fact]
    public void A_card_that_shows_another_part_keeps_nothing_of_the_one_before()
    {
        var card = Stage.AddPartCard("Card", RarityType.Epic, Art.Icon("gift"));
        card.Level = "Lv 3";
        card.Count = "×2";
        card.Progress = (8, 10);
        card.Cards.SetAnimatedValue(8, 5, 10);
        Run.Host.Step(16);
        var objects = card.Object.Tree().Count();

        card.Rarity = RarityType.Legendary;
        card.Level = "";
        card.Count = "";
        card.Progress = (1, 4);
        Run.Host.StepSeconds(1);
        Assert.Equal(("1/4", 1f, objects), (Shown(card), card.Cards.Slider.Object.LocalScale.X, card.Object.Tree().Count()));
        Assert.Equal(Art.Kit("card_legendary"), card.Get<Image>()!.Sprite);
        Assert.False(Moves(card.Cards, "Arrow/upgrade"));
    }

    [Fact]
    public void A_full_slider_takes_up_its_loops_from_their_start_when_it_comes_back()
    {
        var slider = Stage.AddCardSlider("Cards");
        slider.SetValue(10, 10);
        Run.Host.Step(20);
        slider.Object.Active = false;
        slider.Object.Active = true;
        Assert.Equal(0, slider.Object.Find("Arrow/upgrade")!.Rect!.AnchoredPosition.Y, 0.01);
        Assert.True(Moves(slider, "Arrow/upgrade"));
    }

    /// <summary>Whether it is seen to move, for longer than the arrow rests between two hops.</summary>
    bool Moves(Component slider, string path)
    {
        var piece = slider.Object.Find(path)!;
        var before = piece.LocalPosition;
        return Enumerable.Range(0, 30).Any(_ =>
        {
            Run.Host.Step();
            return piece.ActiveInTree && piece.LocalPosition != before;
        });
    }
}
