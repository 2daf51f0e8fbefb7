using System.Numerics;

namespace Dunetrekka.Engine.Tests.Interface;

public class HitTests
{
    /// <summary>Two canvases; "low" holds a clipped and a masked area of 100 × 100 with something larger inside.</summary>
    static SceneObject BuildScreen(TestRun run)
    {
        var low = run.Create("low");
        low.Add<Canvas>();
        TestArea.Add("back", low, 0, 400, 400);
        var clip = TestArea.Add("clip", low, 0, 100, 100);
        clip.Add<ClipArea>();
        TestArea.Add("clipped", clip, 0, 300, 300);
        var mask = TestArea.Add("mask", low, 200, 100, 100);
        mask.Add<Mask>();
        TestArea.Add("masked", mask, 0, 300, 300);
        var top = run.Create("top");
        top.Add<Canvas>();
        TestArea.Add("cover", top, 350, 50, 50);
        low.Active = false;
        low.Active = true;
        return low;
    }

    static string Hits(float x, float y)
    {
        var hits = new List<Graphic>();
        App.Interface.HitsAt(new(x, y), hits);
        return string.Join(" ", hits.Select(hit => hit.Object.Name));
    }

    [Theory]
    [InlineData(50, 50, "clipped clip back")]
    [InlineData(150, 50, "back")]
    [InlineData(250, 50, "masked mask back")]
    [InlineData(320, 50, "back")]
    [InlineData(375, 25, "cover back")]
    [InlineData(900, 50, "")]
    public void The_topmost_is_hit_first_and_clips_and_masks_cut_hits_off(float x, float y, string expected)
    {
        using var run = new TestRun();
        BuildScreen(run);
        Assert.Equal(expected, Hits(x, y));
    }

    [Fact]
    public void A_graphic_has_a_rectangle_even_if_nobody_gave_it_one()
    {
        using var run = new TestRun();
        var canvas = run.Create("Canvas").Add<Canvas>();
        var bare = new SceneObject("Bare", canvas.Object);
        bare.Add<ClipArea>();
        bare.Add<Mask>();
        bare.Add<NonDrawingGraphicUI>();
        run.Host.Step(2);
        Assert.Equal("Bare", Hits(800, 500));
    }

    [Fact]
    public void Whatever_lets_the_pointer_through_is_not_hit()
    {
        using var run = new TestRun();
        var low = BuildScreen(run);
        var group = low.Find("clip")!.Add<Group>();

        group.Alpha = 0;
        Assert.Equal("clipped clip back", Hits(50, 50));
        group.CatchesPointer = false;
        Assert.Equal("back", Hits(50, 50));
        group.Enabled = false;
        low.Find("clip/clipped")!.Get<NonDrawingGraphicUI>()!.CatchesPointer = false;
        Assert.Equal("clip back", Hits(50, 50));
        low.Find("back")!.LocalScale = new(1, 0);
        Assert.Equal("clip", Hits(50, 50));
        low.Get<Canvas>()!.CatchesPointer = false;
        Assert.Equal("", Hits(50, 50));
    }

    [Fact]
    public void A_canvas_inside_another_lies_where_its_own_order_says()
    {
        using var run = new TestRun();
        var low = BuildScreen(run);
        var nested = low.Find("back")!.Add<Canvas>();
        nested.SortingOrder = 1;
        Assert.Equal("cover back", Hits(375, 25));
        nested.OverridesSorting = true;
        Assert.Equal("back cover", Hits(375, 25));
    }
}
