using System.Numerics;

namespace Dunetrekka.Engine.Tests;

public class SpriteDrawingTests
{
    readonly DrawList list = new();

    [Fact]
    public void Sliced_edges_keep_their_size_while_the_middle_stretches()
    {
        var panel = new Sprite("panel", new(40, 40)) { Slice = new(10, 5, 10, 5), Texture = new(40, 40) };
        list.Add(default, panel, new(Vector2.Zero, new(2, 1)), Matrix3x2.Identity, Color.White, fit: SpriteFit.Sliced, unitsPerMetre: 100);

        Assert.Equal([0, 0.1f, 1.9f, 2], Distinct(vertex => vertex.Position.X));
        Assert.Equal([0, 0.05f, 0.95f, 1], Distinct(vertex => vertex.Position.Y));
        Assert.Equal([0, 0.25f, 0.75f, 1], Distinct(vertex => vertex.Texture.X));
        Assert.Equal(new(0, 1), list.Vertices.ToArray().Single(vertex => vertex.Position == Vector2.Zero).Texture);
    }

    [Fact]
    public void Tiles_keep_their_size_and_the_last_ones_are_cut()
    {
        var tile = new Sprite("tile", new(100, 100)) { Texture = new(100, 100) };
        list.Add(default, tile, new(Vector2.Zero, new(2.5f, 1)), Matrix3x2.Identity, Color.White, fit: SpriteFit.Tiled, unitsPerMetre: 100);

        Assert.Equal(3 * 4, list.Vertices.Count);
        Assert.Equal([0, 1, 2, 2.5f], Distinct(vertex => vertex.Position.X));
        Assert.Equal([0, 0.5f, 1], Distinct(vertex => vertex.Texture.X));
    }

    [Fact]
    public void Clear_margins_that_have_no_pixels_are_left_out_of_every_fit()
    {
        var covered = new Bounds(new(0.25f, 0.5f), Vector2.One);
        var trimmed = new Sprite("trimmed", new(40, 40)) { Slice = new(20), Texture = new(30, 20), Covered = covered };
        foreach (var fit in Enum.GetValues<SpriteFit>())
        {
            list.Clear();
            list.Add(default, trimmed, new(Vector2.Zero, new(40, 40)), Matrix3x2.Identity, Color.White, fit: fit);
            var corners = list.Vertices.Chunk(4)
                .Where(quad => quad[0].Position.Y > quad[2].Position.Y && quad[2].Position.X > quad[0].Position.X)
                .SelectMany(quad => quad).ToArray();

            Assert.Equal(new Bounds(new(10, 20), new(40, 40)), Bounds.Of(corners.Select(vertex => vertex.Position).ToArray()));
            Assert.All(corners, vertex => Assert.Equal(new((vertex.Position.X - 10) / 30, (40 - vertex.Position.Y) / 20), vertex.Texture));
        }
    }

    float[] Distinct(Func<Vertex, float> value) =>
        list.Vertices.Select(vertex => MathF.Round(value(vertex), 4)).Distinct().Order().ToArray();
}
