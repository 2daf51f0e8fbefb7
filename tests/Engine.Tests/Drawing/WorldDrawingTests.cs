using System.Numerics;

namespace Dunetrekka.Engine.Tests;

public class WorldDrawingTests
{
    static readonly Sprite Dot = Sprite.Of(new(10, 10));

    [Fact]
    public void A_camera_draws_what_it_sees_on_the_layers_of_its_mask()
    {
        using var run = new TestRun();
        run.Create().Add<Camera>().CullingMask = 1;
        Add(run.Create(), 'a');
        Add(run.Create(), 'b').Object.Layer = 1;
        Add(run.Create(), 'c').Object.Position = new(1000, 0);
        Assert.Equal("a", Drawn());
    }

    [Fact]
    public void Nothing_comes_between_the_members_of_a_sorting_group()
    {
        using var run = new TestRun();
        run.Create().Add<Camera>();
        var outer = run.Create().Add<SortingGroup>();
        var inner = new SceneObject("Inner", outer.Object).Add<SortingGroup>();
        Add(new("Front", outer.Object), 'd', order: 100);
        Add(new("Back", outer.Object), 'a', order: -100);
        Add(new("Front", inner.Object), 'c', order: 200);
        Add(new("Back", inner.Object), 'b', order: -200);
        Add(run.Create(), '-', order: 50);
        Assert.Equal("abcd-", Drawn());

        inner.Enabled = false;
        Assert.Equal("badc-", Drawn());

        outer.Object.Children[1].SetParent(null);
        Assert.Equal("bac-d", Drawn());

        inner.Object.Add(new SpriteRenderer { Sprite = Dot, SortingOrder = 60, Effects = new(Flash: '!'), IsUngrouped = true });
        Assert.Equal("bac-!d", Drawn());
    }

    [Fact]
    public void A_long_strip_is_drawn_as_far_as_the_camera_sees_it()
    {
        using var run = new TestRun();
        run.Create().Add(new Camera { Size = 2.5f, Target = new(8, 8, isTarget: true) });
        var strip = run.Create().Add(new MeshRenderer { ShownCorners = .. });
        strip.Object.Position = new(-50, 0);
        Vector2[] points = [.. Enumerable.Range(0, 200).Select(i => new Vector2(i / 2, i % 2))];
        strip.SetShape(points, [], [.. Enumerable.Range(0, 198 * 3).Select(i => (ushort)(i / 3 + i % 3))]);

        var list = App.Drawing.Gather();
        Assert.Equal([-3, -2, -1, 0, 1, 2, 3], list.Indices.Select(index => list.Vertices[index].Position.X).Distinct());
    }

    static SpriteRenderer Add(SceneObject to, char name, int order = 0)
    {
        var renderer = to.Add<SpriteRenderer>();
        renderer.Sprite = Dot;
        renderer.SortingOrder = order;
        renderer.Effects = new(Flash: name);
        return renderer;
    }

    static string Drawn()
    {
        var list = App.Drawing.Gather();
        return string.Concat(list.Indices.Chunk(6).Select(quad => (char)list.Vertices[quad[0]].Effects.Flash));
    }
}
