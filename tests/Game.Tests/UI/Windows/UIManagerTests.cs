namespace Dunetrekka.Game.Tests.UI;

public class UIManagerTests
{
    static UIManager MakeUI(Func<UiWindows, WindowUI?>? make = null) =>
        App.Scenes.Active.Create("UI").Add(new UIManager { WindowMaker = make ?? (_ => new TestWindow()) });

    /// <summary>
    /// Windows are letters. "A" asks for one, "*A" for one beside the others, "!A" for one at once; "-A" closes it, "--" closes
    /// all, and "." ends the frame.
    /// </summary>
    [Theory]
    [InlineData("A", "", 1)]
    [InlineData("A .", "A", 0)]
    [InlineData("A B .", "A", 1)]
    [InlineData("A B . -A .", "B", 0)]
    [InlineData("A . B . C .", "ABC", 0)]
    [InlineData("A . B C .", "AB", 1)]
    [InlineData("A . B C . -B .", "A", 1)]
    [InlineData("A . B C . -B . -A .", "C", 0)]
    [InlineData("A . A B B .", "AB", 0)]
    [InlineData("A . B . -A", "B", 0)]
    [InlineData("A . B . C . -B . D . E .", "ACDE", 0)]
    [InlineData("A . B . -A . -B . C . D .", "CD", 0)]
    [InlineData("!A", "A", 0)]
    [InlineData("!A !B", "AB", 0)]
    [InlineData("A . *M .", "AM", 0)]
    [InlineData("A . *M . B . C . -A", "BCM", 0)]
    [InlineData("A . B . *M . --", "M", 0)]
    [InlineData("A B C . -- .", "B", 1)]
    public void Windows_open_over_the_one_that_asked_or_wait(string steps, string expectedFromBackToFront, int expectedWaiting)
    {
        using var run = new TestRun();
        var ui = MakeUI();
        foreach (var step in steps.Split(' '))
        {
            var window = (UiWindows)(step[^1] - 'A');
            if (step == ".") run.Host.Step();
            else if (step == "--") ui.CloseAllWindows();
            else if (step[0] == '-') ui.GetWindowByType(window)!.Close();
            else ui.OpenWindow(window, ignoreHierarchy: step[0] == '*', force: step[0] == '!');
        }

        var open = App.Scenes.FindAll<TestWindow>().Where(window => window.IsActive);
        Assert.Equal(expectedFromBackToFront, string.Concat(open.Select(window => (char)('A' + (int)Enum.Parse<UiWindows>(window.Object.Name)))));
        Assert.Equal(expectedWaiting, ui.ProcessingWindowsCount);
    }

    [Fact]
    public void The_first_configuration_reaches_a_window_while_it_waits()
    {
        using var run = new TestRun();
        var ui = MakeUI();
        var window = (TestWindow)ui.OpenWindow(UiWindows.Shop, new TestConfig("first"))!;
        ui.OpenWindow(UiWindows.Shop, new TestConfig("second"));
        run.Host.Step();
        Assert.Null(ui.OpenWindow(UiWindows.Shop, new TestConfig("third")));
        Assert.Equal(["first", "open"], window.Events);
    }

    [Fact]
    public void An_id_without_a_window_opens_nothing()
    {
        using var run = new TestRun();
        var log = new List<string>();
        App.Log.Written += (_, text) => log.Add(text);
        Assert.Null(UIManager.Instance.OpenWindow(UiWindows.Planets));
        Assert.Contains("WindowsService: Menu ID Planets not found", log);
    }

    [Fact]
    public void The_back_key_closes_the_uppermost_window_and_the_one_below_is_itself_again()
    {
        using var run = new TestRun();
        var ui = MakeUI(id => new TestWindow { HideViewBelow = id == UiWindows.Settings });
        var presses = 0;
        ui.OnBackButtonPress += () => presses++;
        var shop = (TestWindow)ui.OpenWindow(UiWindows.Shop)!;
        run.Host.Step();
        ui.OpenWindow(UiWindows.Settings);
        run.Host.Step();
        Assert.True(shop.IsMinimize);

        run.Host.Press(Key.Escape);
        Assert.True(shop.IsActive);
        run.Host.Press(Key.Escape);
        run.Host.Press(Key.Escape);
        Assert.Equal(["open", "uncovered", "closing", "closed"], shop.Events);
        Assert.Equal(3, presses);
    }

    [Fact]
    public void A_blocked_screen_hears_nothing_until_every_blocker_is_gone_but_messages_do()
    {
        using var run = new TestRun();
        var ui = MakeUI();
        var clicks = 0;
        var answers = 0;
        var window = ui.OpenWindow(UiWindows.Shop, force: true)!;
        window.AddButton("Buy").Stretch().OnClick(() => clicks++);
        var (first, second) = (ui.BlockScreen(), ui.BlockScreen());
        first.Dispose();
        first.Dispose();
        run.Host.StepSeconds(0.5);
        run.Host.Click(App.Screen.Size / 2);
        run.Host.Press(Key.Escape);
        Assert.Equal((0, true), (clicks, window.IsActive));

        var message = ui.OpenWindow(UiWindows.NoInternetWindow, ignoreHierarchy: true, force: true)!;
        message.AddButton("Retry").Stretch().OnClick(() => answers++);
        run.Host.StepSeconds(0.5);
        run.Host.Click(App.Screen.Size / 2);
        Assert.Equal((0, 1), (clicks, answers));

        message.Close();
        second.Dispose();
        run.Host.StepSeconds(0.5);
        run.Host.Click(App.Screen.Size / 2);
        Assert.Equal(1, clicks);
    }
}
