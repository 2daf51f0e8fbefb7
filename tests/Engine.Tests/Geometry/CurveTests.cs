namespace Dunetrekka.Engine.Tests.Geometry;

public class CurveTests
{
    static readonly Dictionary<string, Curve> Curves = new()
    {
        ["level ends"] = new(new(0, 0), new(2, 1)),
        ["tangents"] = new(new(0, 0, 9, 1), new(2, 0, -1, 9)),
        ["linear"] = Curve.Linear((0, 1), (1, 3), (3, 2)),
        ["smooth"] = Curve.Smooth((0, 0), (1, 1), (2, 2)),
    };

    [Theory]
    [InlineData("level ends", -1, 0)]
    [InlineData("level ends", 0.5, 0.15625)]
    [InlineData("level ends", 1, 0.5)]
    [InlineData("level ends", 3, 1)]
    [InlineData("tangents", 1, 0.5)]
    [InlineData("linear", 0.25, 1.5)]
    [InlineData("linear", 2.5, 2.25)]
    [InlineData("smooth", 1, 1)]
    [InlineData("smooth", 0.5, 0.375)]
    public void Curves_run_through_their_keys_with_their_slopes(string curve, float time, float value) =>
        Assert.Equal(value, Curves[curve].At(time), 0.0001f);
}
