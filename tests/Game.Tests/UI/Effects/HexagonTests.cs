using System.Numerics;

namespace Dunetrekka.Game.Tests.UI;

public class HexagonTests
{
    [Fact]
    public void Patches_grow_over_shifted_rows_and_single_cells_make_none()
    {
        using var run = new TestRun();
        var map = new[,]
        {
            { 0, 0.9f, 0, 0, 0.9f, 0 },
            { 0.7f, 0, 0, 0, 0, 0 },
            { 0, 0.9f, 0, 0, 0.7f, 0.7f },
        };
        var patch = Assert.Single(HexagonShapeParticleUI.FindIn(map, 0.7f, 200));
        Assert.Equal([(0, 1), (1, 0), (2, 1)], patch.GridIndexes);
        Assert.Single(patch.GetHexagonsIndexesByWave(0));
        Assert.Equal(
            patch.GridIndexes.Order(), Enumerable.Range(0, patch.MaxDistanceFromAnimCenter + 1).SelectMany(patch.GetHexagonsIndexesByWave).Order());
        Assert.Equal(
            3, HexagonShapeParticleUI.FindIn(new float[,] { { 1, 1, 1, 1, 1 } }, 0.7f, maxCount: 2).Max(shape => shape.GridIndexes.Count));
    }

    [Fact]
    public void The_background_shimmers_from_the_start_and_for_good_on_the_cells_of_a_honeycomb()
    {
        using var run = new TestRun();
        var hexagons = App.Scenes.Active.AddCanvas("Canvas").AddHexagons("Hexagons");
        var particles = hexagons.Get<ParticleSystem>()!;
        var area = hexagons.Object.Rect!.Area;
        foreach (var seconds in new[] { 0.1, 30, 30 })
        {
            run.Host.StepSeconds(seconds);
            Assert.True(particles.Particles.Length >= 2);
            Assert.All(particles.Particles.ToArray(), cell =>
            {
                var index = (cell.Position - new Vector2(area.Min.X, area.Max.Y)) / new Vector2(84, -72);
                var column = index.X - MathF.Round(index.Y) % 2 / 2;
                Assert.Equal(0, MathF.Abs(column - MathF.Round(column)) + MathF.Abs(index.Y - MathF.Round(index.Y)), 0.001f);
            });
        }
        hexagons.Object.Active = false;
        run.Host.StepSeconds(20);
        Assert.True(particles.Particles.IsEmpty);
    }

    [Fact]
    public void A_background_without_any_patch_tries_again()
    {
        using var run = new TestRun();
        var area = App.Scenes.Active.AddCanvas("Canvas").AddRect("Area").Sized(0, 0);
        var particles = area.AddHexagons("Hexagons").Get<ParticleSystem>()!;
        area.Size = new(1900, 1200);
        run.Host.StepSeconds(0.9);
        Assert.True(particles.Particles.IsEmpty);
        run.Host.StepSeconds(0.2);
        Assert.False(particles.Particles.IsEmpty);
    }
}
