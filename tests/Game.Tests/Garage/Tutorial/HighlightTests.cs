using System.Numerics;
using Dunetrekka.Game.Tests.Menu;
using static Dunetrekka.Game.TutorialStep;

namespace Dunetrekka.Game.Tests.Garage.Tutorial;

public class HighlightTests
{
    [Theory]
    [InlineData(false, false, 2)]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 1)]
    public void A_raised_button_keeps_working_and_is_as_before_afterwards(bool isHighlightOnly, bool reportsOnce, int expected)
    {
        using var run = new TestRun();
        var clicks = 0;
        var reports = 0;
        var canvas = App.Scenes.Active.AddCanvas("Canvas");
        var button = canvas.AddColor("Button", Color.White).Pin(At.Center, default, new(200)).OnClick(() => clicks++).Object;
        canvas.AddColor("Shadow", Color.Black).Stretch();
        var before = button.Components.ToArray();
        var context = new TutorialStepContext(None) { RemoveListenersOnClick = reportsOnce, EnableAnimationOnThisObjects = { button } };
        if (isHighlightOnly) context.HighlightOnly.Add(button);

        var element = button.Add<TutorialClickableElement>();
        element.OnClick += _ => reports++;
        element.Init(context);
        for (var i = 0; i < 2; i++) run.Host.Click(button.Position);
        Assert.Equal((2, expected, !isHighlightOnly), (clicks, reports, button.LocalScale.X > 1));

        element.DestroyNow();
        run.Host.Click(button.Position);
        Assert.Equal((2, Vector2.One), (clicks, button.LocalScale));
        Assert.Equal(before, button.Components);
    }

    [Theory]
    [InlineData("pull", 0.25, None, true)]
    [InlineData("key", 0.3, None, true)]
    [InlineData("shadow", 0.3, XmasRoulette2022, false)]
    [InlineData("shadow", 0.6, None, true)]
    [InlineData("back", 0.3, None, false)]
    [InlineData("back", 0.6, None, true)]
    public void The_hint_at_a_lever_ends_with_a_pull_and_after_a_moment_with_anything(string answer, double after, TutorialStep left, bool isDone)
    {
        using var run = RouletteTests.StartWithBells();
        TutorialManager.SkipTutorialsFromDebug = false;
        var ui = UIManager.Instance;
        var tutorial = TutorialManager.Instance;
        DebugOptions.Current.PlayXmasRoulette2022Tutorial();
        Assert.Equal(None, tutorial.CurrentActiveStep);

        ui.OpenWindow(UiWindows.Roulette);
        run.Host.StepSeconds(after);
        Assert.True(ui.Object.GetBelow<TutorialOverlay>()!.Pointer.IsShown);
        if (answer is "back" or "key") run.Host.Press(answer == "back" ? Key.Escape : Key.Down);
        else if (answer == "pull") RouletteTests.Pull(run);
        else run.Host.Click(new(50));
        run.Host.StepSeconds(1);
        Assert.Equal((left, isDone), (tutorial.CurrentActiveStep, tutorial.IsStepComplete(XmasRoulette2022)));
        Assert.Equal(answer is "pull" or "key", App.Preferences.Has(PrefsPresets.IsBuyXmasRoulette2022));
    }
}
