namespace Dunetrekka.Game.Tests.Start.Debug;

public class DebugConsoleTests
{
    readonly SampleOptions options = new();

    [Fact]
    public void Entries_stand_by_category_and_number_values_before_actions() => Assert.Equal(
        ["Default: Lights", "Engine: State", "Engine: Power", "Engine: Wheels", "Engine: Start!", "engine room: Colour"],
        from entry in DebugEntry.Of(options) select $"{entry.Category}: {entry.Name}");

    [Theory]
    [InlineData("Power", "2.25", "2.25")]
    [InlineData("Power", "100", "3")]
    [InlineData("Power", "-1", "0.5")]
    [InlineData("Power", "NaN", "1")]
    [InlineData("Wheels", "6", "6")]
    [InlineData("Wheels", "1e12", "2147483647")]
    [InlineData("Wheels", "six", "4")]
    public void Written_numbers_stay_within_their_limits(string member, string written, string expected)
    {
        var entry = DebugEntry.Of(options).Single(entry => entry.Member == member);
        entry.Text = written;
        Assert.Equal(expected, entry.Text);
    }

    [Fact]
    public void The_console_works_beside_a_game_that_stands_still()
    {
        using var run = new TestRun(() => DebugConsole.Make(options));
        App.Time.Scale = 0;
        run.Host.Press(Key.F1);
        App.Input.Type("eng");
        run.Host.Step(2);
        var list = App.Scenes.FindAll<ScrollList>().Single().Rows.Object;
        Assert.Equal(
            ["Engine", "State", "Power", "Wheels", "Start", "engine room", "Paint"],
            from row in list.Children where row.Active select row.Name);

        Click("Start");
        Assert.Equal("warm", list.Find("State/Value")!.Get<Label>()!.Text);
        Click("Paint/Value");
        Assert.Equal(LightColor.Lime, options.Paint);
        Click("Wheels/Value");
        App.Input.Type("8");
        run.Host.Press(Key.Enter);
        Assert.Equal(8, options.Wheels);

        run.Host.Press(Key.F1);
        Assert.False(list.ActiveInTree);

        void Click(string path) => run.Host.Click(list.Find(path)!.Rect!.WorldCenter);
    }

    [Fact]
    public void Words_written_in_it_dont_drive_the_rover()
    {
        using var run = new TestRun(() => DebugConsole.Make(options));
        var throttle = run.Create().Add(new RoverControlButton(null, Key.D, Key.Right));
        run.Host.Press(Key.F1);
        App.Input.SetKey(Key.D, true);
        run.Host.Step();
        Assert.False(throttle.IsPressed);
        App.Input.SetKey(Key.Right, true);
        run.Host.Step();
        Assert.True(throttle.IsPressed);
    }
}
