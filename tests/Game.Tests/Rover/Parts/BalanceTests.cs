using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class BalanceTests
{
    [Theory]
    [InlineData("terra_frame_1x1", 45, 180)]
    [InlineData("terra_gyroscope_basic", 0, 20)]
    public void A_gyroscope_keeps_the_nose_up_in_a_jump(string nose, float leastTilt, float mostTilt)
    {
        using var run = new TestRun();
        var design = TestDesign.Of(
            ("terra_wheel_basic", -1.5f, -2), ("terra_wheel_basic", 1.5f, -2), ("sand_frame_3x1", -0.5f, -1), ("terra_frame_1x1", 1.5f, -1),
            ("terra_battery_basic", -1.5f, 0), ("terra_cockpit_basic", 0, 0.5f), (nose, 1.5f, 0));
        var race = new TestRace(run.Host, design, TestGround.Find("drop6")) { RowEvery = 0.1f }.Hold(RaceInput.Gas, 7);
        Assert.InRange(race.Rows.Max(row => MathF.Abs(row.Tilt)), leastTilt, mostTilt);
    }

    [Fact]
    public void A_lamp_post_is_heavy_at_its_foot()
    {
        using var run = new TestRun();
        var post = new TestRace(run.Host, "crawler", "flat").Part("package_tall_1").PartRigidbody2D;
        Assert.Equal(-0.25f, post.WorldCenterOfMass.Y - post.Position.Y, 0.001f);
    }

    [Theory]
    [InlineData("package_small", -1.5f)]
    [InlineData("package_big", -2)]
    public void A_gyro_platform_keeps_its_load_level_on_a_slope(string load, float place)
    {
        using var run = new TestRun();
        var design = TestDesign.Of(
            ("sand_wheel_paddle", -1.5f, -2), ("sand_wheel_paddle", 1.5f, -2), ("sand_frame_3x1", -0.5f, -1), ("terra_frame_1x1", 1.5f, -1),
            ("terra_frame_1x1", -1.5f, 0), ("terra_cockpit_basic", 0, 0.5f), ("terra_battery_basic", 1.5f, 0), ("terra_frame_2x2", 2, 1.5f),
            ("acid_gyroplatform", -2, 1), (load, place, 2));
        var race = new TestRace(run.Host, design, TestGround.Find("slope20")).Hold(RaceInput.Gas, 4);
        Assert.Equal(20, race.Rows[^1].Tilt, 3f);
        Assert.Equal(0, Angle.Between(0, race.Part(load + "_1").Object.Rotation), 2f);
    }
}
