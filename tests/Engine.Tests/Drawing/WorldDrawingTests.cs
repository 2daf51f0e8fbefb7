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

    static SpriteRenderer Add(SceneObject to, char name, int order = 0)
    {
        var renderer = to.Add<SpriteRenderer>();
        (renderer.Sprite, renderer.SortingOrder, renderer.Effects) = (Dot, order, new(Flash: name));
        return renderer;
    }

    static string Drawn()
    {
        var list = App.Drawing.Gather();
        return string.Concat(list.Indices.Chunk(6).Select(quad => (char)list.Vertices[quad[0]].Effects.Flash));
    }
}
