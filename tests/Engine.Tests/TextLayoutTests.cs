using System.Numerics;

namespace Dunetrekka.Engine.Tests;

public sealed class TextLayoutTests : IDisposable
{
    static readonly TextStyle Style = new() { Size = 100, LineSpacing = 1 };

    readonly TestRun run = new();
    readonly TextLayout layout = new();

    public TextLayoutTests() => App.Fonts.AddSprite("coins", 7, App.Assets.Sprite("test/box"));

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData("a<color=#FF000080>b</color><s>c</s>", "abc")]
    [InlineData("a<size=50%>bb</size>c", "abc")]
    [InlineData("<size=200%>a<size=50%>bb</size>a</size>c", "aaaabc")]
    [InlineData("<sprite name=\"coins\" color=#FFFFFFFF>c", "c", 300)]
    [InlineData("<sprite=7>c", "c", 300)]
    [InlineData("<b>c", ">bc<")]
    [InlineData("<sprite=8><size=x%>", ">sprite=8>size=x%<<")]
    [InlineData("long line\nc", "long line")]
    public void A_text_with_tags_is_as_wide_as_plain_letters_and_pictures(string text, string letters, float pictures = 0) =>
        Assert.Equal(Width(letters) + pictures, Width(text), 0.01f);

    [Theory]
    [InlineData("aa aa aa", "aa aa", 2)]
    [InlineData("aa  aa", "aa", 2)]
    [InlineData("aaaaa aa", "aa", 2)]
    [InlineData("a\n\na<br>a", "aaa", 4)]
    [InlineData("aa   \na", "aa", 2)]
    [InlineData("沙沙沙沙沙", "沙沙", 3)]
    [InlineData("沙沙。沙沙沙", "沙沙", 4)]
    public void Lines_break_between_words_and_ideographs(string text, string width, int lines)
    {
        layout.Set(text, Style with { Wraps = true }, Width(width));
        Assert.Equal(lines * Style.Size, layout.Size.Y, 0.01f);
    }

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(0.9f, 0.9f, 1)]
    [InlineData(0.6f, 0.8f, 2)]
    public void Text_shrinks_before_it_wraps(float room, float scale, int lines)
    {
        layout.Set("one two three", Style with { Wraps = true, Shrinks = true }, Width("one two three") * room);
        Assert.Equal(lines * scale * Style.Size, layout.Size.Y, 0.01f);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 100)]
    [InlineData(1, 200)]
    public void Letters_stand_a_little_below_the_middle_of_their_area(float align, float pen)
    {
        var list = new DrawList();
        var area = new Bounds(new(0, 0), new(200 + Width("H"), 300));
        layout.Set("H", Style with { Align = new(align, 0.5f) });
        layout.Draw(list, new(null), area, Matrix3x2.Identity, density: 1, Color.White);

        var drawn = Bounds.Of([.. list.Vertices.ToArray().Select(vertex => vertex.Position)]);
        Assert.Equal(150 - 36, drawn.Min.Y, 2f);
        Assert.Equal(150 - 36 + 71.4f, drawn.Max.Y, 2f);
        Assert.InRange(drawn.Min.X, pen, pen + 10);
    }

    [Fact]
    public void A_verbatim_label_reads_no_tags()
    {
        var label = App.Scenes.Active.Create("Name").Add(new Label { Text = "<size=900%>Al<br>ex" });
        var height = label.PreferredHeight;
        label.IsVerbatim = true;
        Assert.Equal(label.Style.Size * label.Style.LineSpacing, label.PreferredHeight, 0.01f);
        Assert.True(height > 10 * label.PreferredHeight);
    }

    [Fact]
    public void Drawing_a_standing_text_allocates_nothing()
    {
        var list = new DrawList();
        var style = Style with { Outline = Color.Black, Wraps = true };
        Allocations.AssertNone(() =>
        {
            list.Clear();
            layout.Set("Win <sprite=7> <s>1,250</s> <color=#FFE27A>990</color>", style, 400);
            layout.Draw(list, new(null), new(Vector2.Zero, new(400, 300)), Matrix3x2.Identity, density: 1, Color.White);
        });
    }

    static float Width(string text)
    {
        var layout = new TextLayout();
        layout.Set(text, Style);
        return layout.NaturalWidth;
    }
}
