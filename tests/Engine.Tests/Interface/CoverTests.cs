using System.Numerics;

namespace Dunetrekka.Engine.Tests.Interface;

public sealed class CoverTests : IDisposable
{
    readonly TestRun run = new();
    readonly Canvas canvas;
    readonly Texture behind = new(8, 8);

    public CoverTests()
    {
        canvas = run.Create("canvas").Add<Canvas>();
        canvas.AddChild<Picture>("behind").Stretch().Texture = behind;
    }

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData("opaque", true)]
    [InlineData("faded", false)]
    [InlineData("glowing", false)]
    [InlineData("turned", false)]
    [InlineData("masked", false)]
    [InlineData("clipped", false)]
    public void Only_a_window_that_lets_nothing_through_hides_the_world(string kind, bool hides)
    {
        var world = run.Create().Add(new SpriteRenderer { Sprite = Sprite.Of(new(10, 10)) });
        run.Create().Add<Camera>();
        var holder = canvas.AddRect("holder").Stretch(new(10));
        var window = holder.AddColor("window", Color.Black).Stretch(new(-10));
        if (kind == "faded") holder.Object.Add<Group>().Alpha = 0.99f;
        if (kind == "glowing") window.Effects = new(Glow: 0.5f);
        if (kind == "turned") window.Object.LocalRotation = 10;
        if (kind == "masked") holder.Object.Add<Mask>();
        if (kind == "clipped") holder.Object.Add<ClipArea>();

        var list = Gather();
        Assert.Equal(hides, list.Batches.All(batch => batch.State.Texture != world.Sprite!.Texture));
        Assert.Equal(hides, list.Batches.All(batch => batch.State.Texture != behind));
        Assert.Equal(0, list.Passes[^1].FirstBatch);
    }

    [Theory]
    [InlineData(100, 50)]
    [InlineData(-8, -8)] // The gap to the screen's edge is as narrow as a soft rim.
    public void The_solid_part_of_a_sliced_panel_is_cut_out_of_the_picture_behind_it(float left, float bottom)
    {
        var sprite = new Sprite("panel", new(100)) { Texture = new(4, 4), Slice = new(20), Solid = new(new(0.105f), new(0.895f)) };
        var panel = canvas.AddImage("panel", sprite, SpriteFit.Sliced).Pin(At.BottomLeft, new(left, bottom), new(600, 400));
        var list = Gather();

        var hole = panel.Rect.Area.Grow(-10.5f).Transform(panel.Object.ToWorld);
        hole = new(new(MathF.Ceiling(hole.Min.X), MathF.Ceiling(hole.Min.Y)), new(MathF.Floor(hole.Max.X), MathF.Floor(hole.Max.Y)));
        var screen = App.Screen.Size;
        var corners = list.Vertices[..(list.Batches[0].IndexCount / 6 * 4)];
        var quads = corners.Chunk(4).Select(quad => new Bounds(quad[3].Position, quad[1].Position)).ToList();
        Assert.DoesNotContain(quads, hole.Overlaps);
        Assert.Equal(screen.X * screen.Y - hole.Width * hole.Height, quads.Sum(quad => quad.Width * quad.Height), 1f);
        Assert.All(corners, corner => Assert.True(
            Vector2.Distance(corner.Texture * screen, corner.Position with { Y = screen.Y - corner.Position.Y }) < 0.01f));
    }

    static DrawList Gather()
    {
        App.Interface.LayOutNow();
        return App.Drawing.Gather();
    }
}
