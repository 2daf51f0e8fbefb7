using System.Numerics;

namespace Dunetrekka.Engine.Tests.Interface;

public class CanvasDrawingTests
{
    [Fact]
    public void Graphics_are_drawn_from_back_to_front_with_what_is_above_them()
    {
        using var run = new TestRun();
        var canvas = run.Create("canvas").Add<Canvas>();
        var drawn = new List<string>();
        Probe Add(Component parent, string name, float x, float size)
        {
            var probe = parent.AddChild<Probe>(name).Pin(At.BottomLeft, new(x, 0), new(size));
            probe.Drawn = drawn;
            return probe;
        }

        var faded = Add(canvas, "faded", 0, 100);
        faded.Object.Add<Group>().Alpha = 0.5f;
        var inner = Add(faded, "inner", 0, 100);
        inner.Object.Add<Group>().Alpha = 0.5f;
        inner.Color = new(1, 1, 1, 0.8f);
        inner.Tint = new(1, 1, 1, 0.5f);

        var clip = Add(canvas, "clip", 100, 100);
        clip.Object.Add<ClipArea>();
        Add(clip, "partly", 50, 100);
        Add(clip, "outside", 100, 100);

        var mask = Add(canvas, "mask", 300, 100);
        mask.Object.Add<Mask>();
        Add(mask, "masked", 0, 100);
        Add(mask, "widens", 0, 100).Object.Add<MaskChild>();
        Add(mask, "cut", 0, 100).Object.Add<MaskChild>().IsAffectingParentMask = false;
        Add(canvas, "off screen", 1600, 100);
        Add(canvas, "broken", 0, 100).Drawn = null!;
        Add(canvas, "last", 0, 100);

        App.Interface.Draw(new());

        Assert.Equal(
            [
                "faded 0.5 None", "inner 0.1 None", "clip 1 None 100-200", "partly 1 None 100-200",
                "mask 1 Write", "masked 1 Test", "widens 1 Write", "cut 1 Test", "last 1 None",
            ], drawn);
        Assert.Contains("canvas/broken", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        using var run = new TestRun();
        var canvas = run.Create("canvas").Add<Canvas>();
        var window = canvas.AddColumn("window", 8, new(24)).WithBackground(new("panel", new(64))).Pin(At.Center);
        for (var i = 0; i < 20; i++)
        {
            var row = window.AddRow("row", 8);
            row.AddImage("icon", new("icon", new(64)));
            row.AddLabel("text", "24,850 coins");
        }
        window.Object.Add<Group>().Alpha = 0.5f;
        window.Object.Add<ClipArea>();
        var list = new DrawList();
        var text = window.Object.GetBelow<Label>()!;

        Allocations.AssertNone(() =>
        {
            list.Clear();
            text.Rect.MarkLayoutChanged();
            window.Object.LocalPosition += Vector2.UnitX;
            App.Interface.LayOutNow();
            App.Interface.Draw(list);
        });
    }

    sealed class Probe : Graphic
    {
        public List<string> Drawn { get; set; } = [];

        public override void Draw(DrawList list, in DrawState place, Color color)
        {
            var clip = place.Clip is { } area ? $" {area.Min.X}-{area.Max.X}" : "";
            Drawn.Add($"{Object.Name} {color.A:0.##} {place.Stencil}{clip}");
        }
    }
}
