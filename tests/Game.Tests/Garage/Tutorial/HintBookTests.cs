namespace Dunetrekka.Game.Tests.Garage;

public class HintBookTests
{
    static UserProgress Progress => CoreData.BasicUserProgress!;

    [Theory]
    [InlineData("box menu replay", "replay box", "Hint 3/3", "menu", "Previous", 0)]
    [InlineData("box menu replay menu", "menu", "Hint 2/3", "box", "Previous Next", 1)]
    [InlineData("box menu", "menu box", "Hint 1/2", "menu", "Next", 0)]
    [InlineData("gone box lost menu", "gone box", "Hint 2/2", "menu", "Previous", 0)]
    [InlineData("box", "", "Hint 1/1", "box", "", 0)]
    public void The_book_opens_at_the_first_hint_that_was_not_read(
        string opened, string viewed, string title, string hint, string buttons, int stillUnread)
    {
        using var run = RunningGame.Start().EnterMenu();
        var book = Open(run, opened, viewed);

        Assert.Equal(title, book.Object.GetBelow<Popup>()!.Title);
        Assert.Contains(book.Object.GetAllBelow<Label>(), label => label.Text == TextPresets.GetLocalization("hint_" + hint));
        Assert.Contains("hint_" + hint, Progress.ViewedHints.Value);
        var shown = from button in book.Object.GetAllBelow<CustomButton>() where button.IsRunning select button.Object.Name;
        Assert.Equal(buttons, string.Join(' ', shown.Except(["Close"])));
        Assert.Equal(stillUnread, Progress.HintsNotifier.TargetsCount);
    }

    [Theory]
    [InlineData("")]
    [InlineData("gone")]
    public void A_book_without_pages_closes(string opened)
    {
        using var run = RunningGame.Start().EnterMenu();
        Assert.False(Open(run, opened, opened).Object.Active);
        Assert.False(UIManager.Instance.HasOpenWindow);
    }

    [Fact]
    public void Keys_and_wheel_turn_the_pages_which_stops_the_film_and_marks_each_hint_once()
    {
        using var run = RunningGame.Start().EnterMenu();
        var book = Open(run, "menu box replay", "");
        var picture = book.Object.GetAllBelow<Image>().First(image => image.Object.Name == "Picture");
        Assert.Equal(ConstructorHintsManager.Instance.GetGameItemByID("hint_menu").Frames.ToHashSet(), Watch());

        run.Host.Press(Key.Left);
        run.Host.Press(Key.Right);
        Assert.Equal(ConstructorHintsManager.Instance.GetGameItemByID("hint_box").Frames.ToHashSet(), Watch());
        for (var step = 0; step < 3; step++)
        {
            App.Input.AddScroll(new(0, step == 0 ? 1 : -1));
            run.Host.Step();
        }
        Assert.Equal("Hint 1/3", book.Object.GetBelow<Popup>()!.Title);
        Assert.Equal(["hint_menu", "hint_box"], Progress.ViewedHints.Value);

        HashSet<Sprite> Watch() => [.. Enumerable.Range(0, 150).Select(_ =>
        {
            run.Host.Step();
            return picture.Sprite!;
        })];
    }

    static WindowUI Open(TestRun run, string opened, string viewed)
    {
        Progress.OpenedHints.Value = Ids(opened);
        Progress.ViewedHints.Value = Ids(viewed);
        var book = UIManager.Instance.OpenWindow(UiWindows.PopUpHint)!;
        run.Host.StepSeconds(2);
        return book;

        static List<string> Ids(string names) => [.. names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => "hint_" + name)];
    }
}
