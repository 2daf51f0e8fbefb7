namespace Dunetrekka.Game.Tests.UI.Covers;

public class LoadingScreenTests
{
    [Fact]
    public void It_follows_the_loading_only_while_it_can_be_seen_and_starts_anew_each_time()
    {
        using var run = new TestRun();
        var fader = FaderController.Make(App.Scenes.Active, isLoading: true);
        var screen = fader.LoadingScreen;
        var bar = screen.Object.GetBelow<CustomSliderUI>()!;
        screen.SetLoadingText("Loading shop data");
        screen.SetLoadingProgress(0.4f);
        run.Host.StepSeconds(0.25);
        Assert.InRange(bar.Value, 0.05f, 0.39f);
        run.Host.StepSeconds(0.3);
        Assert.Equal(0.4f, bar.Value);
        Assert.Contains(screen.Object.GetAllBelow<Label>(), label => label.Text == "Loading shop data");

        fader.DisableAllFaders();
        screen.SetLoadingText("Loading game scene");
        screen.SetLoadingProgress(1);
        fader.FadeOut(() => { }, FaderTypeEnum.Default);
        run.Host.StepSeconds(1);
        Assert.Equal(0, bar.Value);
        Assert.DoesNotContain(screen.Object.GetAllBelow<Label>(), label => label.Text.StartsWith("Loading"));
    }
}
