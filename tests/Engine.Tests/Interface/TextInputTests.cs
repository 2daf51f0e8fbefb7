using System.Numerics;

namespace Dunetrekka.Engine.Tests.Interface;

public class TextInputTests
{
    static readonly Vector2 Inside = new(200, 50);
    static readonly Vector2 Outside = new(900, 900);

    readonly List<string> ended = [];

    TextInput Build(TestRun run)
    {
        var input = run.Create("screen").Add<Canvas>().AddChild<TextInput>("input");
        input.Object.Rect!.Pin(At.BottomLeft, Vector2.Zero, new(400, 100));
        input.Label = input.AddChild<Label>("label");
        input.Label.Rect.Set(Vector2.Zero, Vector2.One, At.Center, Vector2.Zero, Vector2.Zero);
        input.Caret = input.Label.AddChild<NonDrawingGraphicUI>("caret");
        input.Text = "Rover";
        input.EditEnded += ended.Add;
        run.Host.Step();
        return input;
    }

    static void Type(TestRun run, string text)
    {
        App.Input.Type(text);
        run.Host.Step();
    }

    [Fact]
    public void What_is_typed_replaces_the_selected_text_until_a_press_elsewhere()
    {
        using var run = new TestRun();
        var input = Build(run);
        Type(run, "ignored");
        Assert.Equal("Rover", input.Text);

        run.Host.Click(Inside);
        input.MaxLength = 6;
        Type(run, "Du<\nne buggy");
        Assert.Equal("Dune b", input.Text);
        Assert.Equal("Dune b", input.Label!.Text);
        Assert.Empty(ended);

        run.Host.Click(Outside);
        Assert.Equal(["Dune b"], ended);
        Type(run, "late");
        Assert.Equal("Dune b", input.Text);
    }

    [Fact]
    public void Keys_move_the_caret_and_remove_text()
    {
        using var run = new TestRun();
        var input = Build(run);
        run.Host.Click(Inside);
        run.Host.Press(Key.Right);
        run.Host.Press(Key.Left);
        run.Host.Press(Key.Backspace);
        Type(run, "😀");
        Assert.Equal("Rov😀r", input.Text);
        run.Host.Press(Key.Backspace);
        run.Host.Press(Key.Home);
        run.Host.Press(Key.Delete);
        Assert.Equal("ovr", input.Text);

        run.Host.Press(Key.End);
        run.Host.Press(Key.Backspace, frames: 40);
        Assert.Equal("", input.Text);
        run.Host.Press(Key.Enter);
        Assert.Equal([""], ended);
        Assert.False(input.IsEditing);
    }

    [Fact]
    public void A_press_on_the_text_sets_the_caret_there()
    {
        using var run = new TestRun();
        var input = Build(run);
        run.Host.Click(Inside);
        Assert.Equal(input.Label!.PreferredWidth, input.Caret!.Rect.Width, 0.1);
        run.Host.Click(new(200 - input.Label.PreferredWidth / 2 + 2, 50));
        Type(run, "!");
        Assert.Equal("!Rover", input.Text);
        Assert.InRange(input.Caret.Rect.WorldCenter.X, 200 - input.Label.PreferredWidth / 2 + 3, 200);
    }

    [Fact]
    public void Enter_begins_a_new_line_in_prose_and_the_caret_stays_in_sight()
    {
        using var run = new TestRun();
        var input = Build(run);
        input.Label!.Style = input.Label.Style with { Wraps = true, Align = At.TopLeft, Size = 30 };
        run.Host.Click(Inside);
        for (var line = 0; line < 9; line++)
        {
            run.Host.Press(Key.Enter);
            Type(run, $"{line}");
        }
        Assert.Equal("Rover\n0\n1\n2\n3\n4\n5\n6\n7\n8", input.Text);
        Assert.True(IsCaretInSight());

        for (var line = 0; line < 12; line++) run.Host.Press(Key.Up);
        Assert.True(IsCaretInSight());
        foreach (var (key, typed) in new[] { (Key.End, "<"), (Key.Down, "-"), (Key.Home, ">") })
        {
            run.Host.Press(key);
            Type(run, typed);
        }
        Assert.StartsWith("Rover<\n>0-\n1", input.Text);

        bool IsCaretInSight() => input.Object.Rect!.Contains(input.Caret!.Rect.WorldCenter);
    }

    [Fact]
    public void Closing_the_window_ends_the_edit()
    {
        using var run = new TestRun();
        var input = Build(run);
        run.Host.Click(Inside);
        Type(run, "New");
        input.Object.Active = false;
        Assert.Equal(["New"], ended);
        Assert.Null(App.Interface.Selected);
    }
}
