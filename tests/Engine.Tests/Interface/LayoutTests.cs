using System.Numerics;

namespace Dunetrekka.Engine.Tests.Interface;

public class LayoutTests
{
    static Canvas Canvas(TestRun run) => run.Create("canvas").Add<Canvas>();

    static string Spans(Component parent) => string.Join(" ", parent.Object.Children.Select(child =>
    {
        var left = child.Rect!.Area.Min.X + child.LocalPosition.X - parent.Object.Rect!.Area.Min.X;
        return $"{left:0.#}+{child.Rect.Width:0.#}";
    }));

    // Wishes are minimum/preferred/flexible widths, − for none.
    [Theory]
    [InlineData(500, "50/100/- 50/200/-", "0+100 110+200")]
    [InlineData(500, "50/100/1 50/200/3", "0+147.5 157.5+342.5")]
    [InlineData(210, "50/100/1 100/200/-", "0+66.7 76.7+133.3")]
    [InlineData(100, "50/100/1 100/200/-", "0+50 60+100")]
    [InlineData(500, "-/-/- -/80/-", "0+100 110+80")]
    [InlineData(500, "-/-/1 -/80/-", "0+410 420+80")]
    public void A_row_shares_its_width_out(float width, string wishes, string expected)
    {
        using var run = new TestRun();
        var row = Canvas(run).AddRow("row", spacing: 10).Sized(width, 50);
        foreach (var wish in wishes.Split(' '))
        {
            var parts = wish.Split('/').Select(part => part == "-" ? -1 : float.Parse(part)).ToArray();
            var element = row.AddChild<LayoutElement>("item");
            element.MinWidth = parts[0];
            element.PreferredWidth = parts[1];
            element.FlexibleWidth = parts[2];
        }
        run.Host.Step();
        Assert.Equal(expected, Spans(row));
    }

    [Theory]
    [InlineData(0, "5+100 115+50")]
    [InlineData(0.5f, "125+100 235+50")]
    [InlineData(1, "245+100 355+50")]
    public void Content_sits_where_the_alignment_says(float alignment, string expected)
    {
        using var run = new TestRun();
        var row = Canvas(run).AddRow("row", 10, new(5), new(alignment, 0.5f)).Sized(410, 80);
        row.AddRect("wide").Sized(100, 20);
        row.AddRect("hidden").Sized(1000, 20).Object.Active = false;
        row.AddRect("small").Sized(50, 20);
        run.Host.Step();
        row.Object.Find("hidden")!.DestroyNow();
        Assert.Equal(expected, Spans(row));
        Assert.Equal(0, row.Object.Find("wide")!.LocalPosition.Y);
    }

    [Fact]
    public void Nested_stacks_fit_their_content_and_follow_every_change()
    {
        using var run = new TestRun();
        var window = Canvas(run).AddColumn("window", 10, new(20), stretches: true).Pin(At.Center);
        window.AddRect("title").Sized(300, 40);
        var row = window.AddRow("row", 5);
        var icon = row.AddRect("icon").Sized(60, 60);
        row.AddRect("text").Sized(100, 30);

        void Expect(Vector2 size)
        {
            run.Host.Step();
            Assert.Equal(size, window.Object.Rect!.Size);
            Assert.Equal(size.X - 40, row.Object.Rect!.Width);
        }

        Expect(new(340, 150));
        icon.Sized(300, 90);
        Expect(new(445, 180));
        icon.Object.Get<LayoutElement>()!.IgnoresLayout = true;
        Expect(new(340, 120));
        icon.Object.Get<LayoutElement>()!.IgnoresLayout = false;
        icon.Object.Active = false;
        Expect(new(340, 120));
        icon.Object.Active = true;
        row.Object.Find("text")!.SetParent(window.Object);
        Expect(new(340, 220));
        icon.Object.DestroyNow();
        Expect(new(340, 130));
    }

    [Fact]
    public void A_subtree_can_be_laid_out_before_its_first_frame()
    {
        using var run = new TestRun();
        var column = Canvas(run).AddColumn("column", 10);
        var first = column.AddRect("first").Sized(100, 50);
        var second = column.AddRect("second").Sized(100, 50);
        App.Interface.LayOutNow(column.Object.Rect!);
        Assert.Equal(60, first.Object.Position.Y - second.Object.Position.Y);

        second.Object.SiblingIndex = 0;
        App.Interface.LayOutNow();
        Assert.Equal(-60, first.Object.Position.Y - second.Object.Position.Y);
    }

    [Fact]
    public void A_tween_can_change_the_size_of_an_item_in_a_row()
    {
        using var run = new TestRun();
        var row = Canvas(run).AddRow("row", 10);
        var (first, second) = (row.AddRect("first").Sized(100, 50), row.AddRect("second").Sized(100, 50));
        run.Host.Step();
        first.TweenWidth(200, 0.1f);
        second.TweenSize(new(50, 80), 0.1f);
        run.Host.StepSeconds(0.2);
        Assert.Equal("0+200 210+50", Spans(row));
        Assert.Equal(new(260, 80), row.Object.Rect!.Size);
    }

    [Fact]
    public void A_grid_takes_as_many_columns_as_fit_and_grows_downwards()
    {
        using var run = new TestRun();
        var list = Canvas(run).AddColumn("list", stretches: true).Dock(Edge.Top, margins: new(100, 50, 1000, 0));
        var grid = list.AddGrid("grid", new(100, 50), 10);
        for (var i = 0; i < 7; i++) grid.AddRect("tile");
        run.Host.Step();
        Assert.Equal(new(500, 110), grid.Object.Rect!.Size);
        Assert.Equal(new(100, 840), grid.Object.LocalToWorld(grid.Object.Rect.Area.Min));
        Assert.Equal("0+100 110+100 220+100 330+100 0+100 110+100 220+100", Spans(grid));
    }

    [Theory]
    [InlineData(1000, 1000, AspectMode.HeightControlsWidth, 2000, 1000)]
    [InlineData(3000, 1000, AspectMode.HeightControlsWidth, 3000, 1500)]
    [InlineData(1000, 1000, AspectMode.WidthControlsHeight, 2000, 1000)]
    [InlineData(3000, 1000, AspectMode.WidthControlsHeight, 3000, 1500)]
    public void A_fitted_image_keeps_its_ratio_and_covers_its_parent(
        float width, float height, AspectMode mode, float expectedWidth, float expectedHeight)
    {
        using var run = new TestRun();
        var parent = Canvas(run).AddRect("parent");
        var image = parent.AddImage("image", new("test", new(400, 200)));
        image.Object.Add(new ContentAspectRatioFitter { AspectMode = mode });
        parent.Size = new(width, height);
        run.Host.Step();
        Assert.Equal(new(expectedWidth, expectedHeight), image.Rect.Size);
    }
}
