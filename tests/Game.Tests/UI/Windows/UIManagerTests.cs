namespace Dunetrekka.Game.Tests.UI;

public class UIManagerTests
{
    [Fact]
    public void A_window_opens_at_the_end_of_the_frame_in_which_it_was_asked_for()
    {
        using var run = new TestRun();
        var ui = App.Scenes.Active.Create("UI").Add(new UIManager { WindowMaker = _ => new TestWindow() });
        var window = ui.OpenWindow(UiWindows.Shop)!;
        Assert.False(window.IsActive);
        run.Host.Step();
        Assert.True(window.IsActive);
        Assert.Equal(1, ui.OpenWindowsCount);
    }
}
