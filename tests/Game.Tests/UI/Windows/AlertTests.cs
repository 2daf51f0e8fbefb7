namespace Dunetrekka.Game.Tests.UI;

public class AlertTests
{
    [Theory]
    [InlineData("Positive", 0)]
    [InlineData("Negative", 1)]
    public void Only_a_button_ends_an_alert_and_answers_once_even_over_a_blocked_screen(string button, int index)
    {
        using var run = new TestRun();
        var ui = App.Scenes.Active.Create("UI").Add(new UIManager { WindowMaker = _ => new TestWindow() });
        var window = ui.OpenWindow(UiWindows.Shop, force: true)!;
        List<int> answers = [];
        new NativeAlertDesktop().ShowAlert("Do you like it?", "Yes", "No", answers.Add, highlightNegativeButton: false);
        run.Host.StepSeconds(0.5);
        run.Host.Press(Key.Escape);
        run.Host.Click(new(10, 10));
        Assert.True(window.IsActive && answers is []);

        using var block = ui.BlockScreen();
        var point = ui.MessageLayer.Object.GetAllBelow<Button>().Single(it => it.Object.Name == button).Object.Rect!.WorldCenter;
        run.Host.Click(point);
        run.Host.Click(point);
        run.Host.StepSeconds(0.5);
        Assert.Equal([index], answers);
        Assert.Empty(ui.MessageLayer.Object.GetAllBelow<WindowUI>(includeInactive: true));
    }
}
