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
