using System.Numerics;

namespace Dunetrekka.Engine.Tests.Geometry;

public class SplineTests
{
    [Fact]
    public void A_path_is_measured_along_its_way()
    {
        var path = new Spline([new(0, 0), new(3, 0), new(3, 4)], smooth: false);
        Assert.Equal(7, path.Length);
        Assert.Equal(new(3, 2), path.At(5));
        Assert.Equal((new(0, 0), new(3, 4)), (path.At(-1), path.At(9)));
        Assert.Equal(12, new Spline(path.Points, smooth: false, closed: true).Length);
    }

    [Fact]
    public void A_smooth_closed_path_through_four_points_is_nearly_a_circle()
    {
        var path = new Spline([new(1, 0), new(0, 1), new(-1, 0), new(0, -1)], closed: true);
        for (var i = 0; i < 100; i++) Assert.InRange(path.At(path.Length * i / 100).Length(), 0.87f, 1.001f);
        Assert.Equal(0, Vector2.Distance(path.At(0), path.At(path.Length)), 0.0001);
    }
}
