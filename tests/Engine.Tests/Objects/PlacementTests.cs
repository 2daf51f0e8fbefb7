using System.Numerics;

namespace Dunetrekka.Engine.Tests.Objects;

public class PlacementTests
{
    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(70, 2, 2)]
    [InlineData(200, -1, 1)]
    [InlineData(-30, 1, -1)]
    [InlineData(45, -3, -3)]
    public void Changing_the_parent_keeps_the_place(float turn, float scaleX, float scaleY)
    {
        using var run = new TestRun();
        var parent = new SceneObject("Parent", run.Create("Grandparent"))
        {
            LocalPosition = new(3, -2), LocalRotation = turn, LocalScale = new(scaleX, scaleY),
        };
        parent.Parent!.LocalScale = new(-2, 2);
        parent.Parent.LocalRotation = 15;
        var item = run.Create("Item");
        item.Position = new(5, 7);
        item.Rotation = 33;
        item.LocalScale = new(1, 2);
        Vector2[] points = [new(0, 0), new(1, 0), new(0, 1)];
        var places = points.Select(item.LocalToWorld).ToArray();

        item.SetParent(parent);
        Check();
        item.SetParent(null);
        Check();

        void Check()
        {
            for (var i = 0; i < points.Length; i++) Assert.True(Vector2.Distance(places[i], item.LocalToWorld(points[i])) < 1e-4f);
            Assert.Equal(33, item.Rotation, 0.001f);
        }
    }

    [Fact]
    public void A_turn_is_known_even_while_the_object_is_scaled_to_nothing_or_mirrored()
    {
        using var run = new TestRun();
        var item = run.Create();
        item.Rotation = 30;
        foreach (var scale in new Vector2[] { new(0, 0), new(-1, 1), new(1, -1) })
        {
            item.LocalScale = scale;
            Assert.Equal(30, item.Rotation);
        }
    }
}
