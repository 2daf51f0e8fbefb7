using System.Numerics;

namespace Dunetrekka.Engine.Tests;

public class DrawListTests
{
    readonly DrawList list = new();
    readonly Texture atlas = new(8, 8), other = new(8, 8);

    [Fact]
    public void Pieces_are_drawn_by_layer_then_order_then_age()
    {
        Add('d', new(atlas, Layer: 1, Order: -100_000));
        Add('b', new(atlas, Order: 3));
        Add('c', new(atlas, Order: 3));
        Add('a', new(atlas, Layer: -1, Order: 100_000));
        Finish();

        Assert.Equal("aaabbbcccddd", Drawn());
        Assert.Single(list.Batches);
    }

    [Fact]
    public void Plain_colour_joins_its_neighbours_and_other_textures_split()
    {
        Add('a', new(null));
        Add('b', new(atlas));
        Add('c', new(null));
        Add('d', new(atlas));
        Add('e', new(other));
        Add('f', new(other, Clip: new(Vector2.Zero, Vector2.One)));
        Finish();

        Assert.Equal([(atlas, 12), (other, 3), (other, 3)], list.Batches.Select(batch => (batch.State.Texture!, batch.IndexCount)));
        Assert.Equal([Vertex.Plain, Vector2.Zero], [list.Vertices[0].Texture, list.Vertices[3].Texture]);
    }

    [Theory]
    [InlineData(2, "acbd", 2)]
    [InlineData(0.5f, "abcd", 4)]
    public void Tiles_share_their_batches_unless_one_lies_over_the_other(float secondLeft, string order, int batches)
    {
        foreach (var (name, texture, left) in new[] { ('a', atlas, 0), ('b', other, 0), ('c', atlas, secondLeft), ('d', other, secondLeft) })
            Quad.Fill(list.Quads(new(texture)), new(new(left, 0), new(left + 1, 1)), Matrix3x2.Identity, default, default, name);
        list.Regroup(leastChanges: 4);
        Finish();

        Assert.Equal((order, batches), (string.Concat(Drawn().Distinct()), list.Batches.Count));
    }

    [Fact]
    public void Passes_do_not_mix()
    {
        Add('b', new(atlas, Layer: 5));
        Finish();
        Add('a', new(atlas));
        Finish();

        Assert.Equal("bbbaaa", Drawn());
        Assert.Equal([(0, 1), (1, 1)], list.Passes.Select(pass => (pass.FirstBatch, pass.BatchCount)));
    }

    void Add(char name, DrawState state) => list.Mesh(state, 3, [0, 1, 2]).Fill(new(default, default, name, default));

    void Finish() => list.EndPass(Matrix3x2.Identity, Vector2.One);

    string Drawn() => string.Concat(list.Indices.ToArray().Select(index => (char)list.Vertices[index].Tint));
}
