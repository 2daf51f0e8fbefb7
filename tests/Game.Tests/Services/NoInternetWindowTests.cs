using static Dunetrekka.Game.NoInternetWindowConfig;
using static Dunetrekka.Game.NoInternetWindowConfig.NoInternetWindowButtons;

namespace Dunetrekka.Game.Tests.Services;

public class NoInternetWindowTests
{
    [Fact]
    public void The_game_stands_still_until_the_player_has_answered()
    {
        using var run = new TestRun();
        App.Time.Scale = 0.3f;
        var answers = 0;
        var closings = 0;
        var window = Open(run, new() { Buttons = RetryAndSupport, Message = "No answer|||secret=1" });
        window.onClickOk += () => answers += App.Time.Scale == 0 ? 1 : 100;
        window.OnCloseFinished += () => closings++;
        run.Host.StepSeconds(1);

        Assert.Equal(0, App.Time.Scale);
        Assert.Contains("No answer", ShownTexts(window));
        run.Host.Click(Button(window, "Retry").Object.Rect!.WorldCenter);
        run.Host.StepSeconds(1);
        Assert.Equal((1, 1, 0.3f), (answers, closings, App.Time.Scale));
    }

    [Fact]
    public void The_back_key_answers_the_message_once_and_leaves_the_window_below_alone()
    {
        using var run = new TestRun();
        var below = UIManager.Instance.OpenWindow(UiWindows.WithdrawConsent)!;
        run.Host.Step();
        var answers = 0;
        var window = Open(run, new());
        window.onClickOk += () => answers++;
        run.Host.Press(Key.Escape);
        run.Host.Press(Key.Escape);

        Assert.Equal((1, false, true), (answers, window.IsActive, below.IsActive));
    }

    [Fact]
    public void The_message_is_shown_as_it_stands_and_the_support_can_be_written_to_above_it()
    {
        using var run = new TestRun();
        var window = Open(run, new() { Buttons = OKAndSupport, Message = "<size=900>No|||secret" });
        Assert.True(window.Object.GetAllBelow<Label>().Single(label => label.Text == "<size=900>No").IsVerbatim);

        run.Press("Support");
        run.Host.StepSeconds(1);
        App.Input.Type("Help");
        run.Choose("Save");
        var saved = App.Files.ReadText(Assert.Single(App.Files.List(ServiceFiles.Support)))!;
        Assert.Equal((true, true, false), (saved.Contains("Help"), saved.Contains("<size=900>No"), saved.Contains("secret")));
        run.Host.Press(Key.Escape);
        Assert.Equal((null, true, 0), (Outside.OpenScreen, window.IsActive, App.Time.Scale));
    }

    [Theory]
    [InlineData(OK, null, "OK")]
    [InlineData(OKAndSupport, null, "OK, Support")]
    [InlineData(Retry, null, "Retry")]
    [InlineData(Support, null, "Support")]
    [InlineData(OK, "Update", "Update")]
    public void It_has_the_buttons_that_were_asked_for(NoInternetWindowButtons buttons, string? label, string expected)
    {
        using var run = new TestRun();
        Open(run, new() { Buttons = RetryAndSupport }).Close();
        run.Host.StepSeconds(1);
        var window = Open(run, new() { Buttons = buttons, OKRetryButtonOverride = label });

        var shown = window.Object.GetAllBelow<CustomButton>().Where(button => button.IsRunning).Select(button => button.Text);
        Assert.Equal(expected, string.Join(", ", shown.Order()));
    }

    static NoInternetWindow Open(TestRun run, NoInternetWindowConfig config)
    {
        var window = (NoInternetWindow)UIManager.Instance.OpenWindow(UiWindows.NoInternetWindow, config, ignoreHierarchy: true)!;
        run.Host.Step();
        return window;
    }

    static CustomButton Button(Component window, string text) =>
        window.Object.GetAllBelow<CustomButton>().Single(button => button.Text == text);

    static IEnumerable<string> ShownTexts(Component window) => window.Object.GetAllBelow<Label>().Select(label => label.Text);
}
