namespace Dunetrekka.Game.Tests.UI.Covers;

public class FaderTests
{
    [Theory]
    [InlineData(FaderTypeEnum.Default, 0.2)]
    [InlineData(FaderTypeEnum.White, 0.2)]
    [InlineData(FaderTypeEnum.Cloud, 1)]
    public void A_cover_keeps_clicks_from_what_it_hides_until_it_is_taken_away(FaderTypeEnum type, double seconds)
    {
        using var run = new TestRun();
        var clicks = 0;
        App.Scenes.Active.AddCanvas("Canvas").AddButton("Below").Stretch().OnClick(() => clicks++);
        var fader = FaderController.Make(App.Scenes.Active, isLoading: false);

        Assert.Equal(seconds, SecondsOf(fader.FadeOut), 0.05);
        run.Host.Click(App.Screen.Size / 2);
        Assert.Equal(0, clicks);

        Assert.Equal(seconds, SecondsOf(fader.FadeIn), 0.05);
        run.Host.Click(App.Screen.Size / 2);
        Assert.Equal(1, clicks);

        double SecondsOf(Action<Action, FaderTypeEnum> fade)
        {
            var ends = new List<double>();
            var start = App.Time.Now;
            fade(() => ends.Add(App.Time.Now), type);
            run.Host.StepSeconds(2);
            return Assert.Single(ends) - start;
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(59)]
    public void Clouds_that_lose_a_half_end_their_fade_at_once(int frames)
    {
        using var run = new TestRun();
        var fader = FaderController.Make(App.Scenes.Active, isLoading: false);
        var ends = 0;
        fader.FadeIn(() => ends++, FaderTypeEnum.Cloud);
        run.Host.Step(frames);
        fader.Object.Tree().Single(piece => piece.Name == "Left").DestroyNow();
        run.Host.Step();
        Assert.Equal(1, ends);
        run.Host.StepSeconds(2);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_cover_that_is_wanted_again_as_soon_as_it_has_gone_comes_back()
    {
        using var run = new TestRun();
        var fader = FaderController.Make(App.Scenes.Active, isLoading: true);
        fader.FadeIn(() => fader.FadeOut(() => { }, FaderTypeEnum.Default), FaderTypeEnum.Default);
        run.Host.StepSeconds(1);

        Assert.True(fader.LoadingScreen.IsRunning);
    }

    [Fact]
    public void A_cover_that_is_wanted_again_while_it_goes_stays()
    {
        using var run = new TestRun();
        var fader = FaderController.Make(App.Scenes.Active, isLoading: true);
        var hasGone = false;
        fader.FadeIn(() => hasGone = true, FaderTypeEnum.Default);
        run.Host.StepSeconds(0.1);
        fader.FadeOut(() => { }, FaderTypeEnum.Default);
        run.Host.StepSeconds(1);

        Assert.Equal((true, true), (hasGone, fader.LoadingScreen.IsRunning));
    }
}
