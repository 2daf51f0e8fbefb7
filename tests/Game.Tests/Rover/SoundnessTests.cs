using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

/// <summary>Rovers that are hard on the solver. The race runner's survey of designs has hundreds more.</summary>
public class SoundnessTests
{
    [Theory]
    [InlineData("full_grid")]
    [InlineData("long_beam")]
    [InlineData("platform_cockpit")]
    [InlineData("platform_heavy")]
    [InlineData("platform_two_crates")]
    [InlineData("rockets")]
    [InlineData("sticky_188kg")]
    [InlineData("sticky_244kg")]
    [InlineData("tower_on_board")]
    [InlineData("two_bundles")]
    public void A_rover_comes_to_rest_at_the_start_and_keeps_its_shape_over_hills(string design)
    {
        using var run = new TestRun();
        var result = Soundness.Of(Race(run, design, "hills"), seconds: 12);
        Assert.True(result is { IsRestless: false, IsBent: false }, $"{result}");
    }

    [Theory]
    [InlineData("platform_cockpit")]
    [InlineData("platform_heavy")]
    [InlineData("platform_two_crates")]
    [InlineData("sticky_244kg")]
    public void A_loaded_rover_crosses_level_ground_upright_and_unhurt(string design)
    {
        using var run = new TestRun();
        var race = Race(run, design, "flat").Hold(RaceInput.None, 1).Hold(RaceInput.Gas, 10);
        Assert.Null(race.End);
        Assert.All(race.Rows, row => Assert.InRange(row.Tilt, -10, 10));
        Assert.All(race.Parts, part => Assert.Equal(part.MaxHealth, part.Health.CurrentValue));
    }

    [Fact]
    public void A_hover_board_under_a_damper_comes_to_rest()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(
            ("speedpack_platform", -2, -2), ("ice_wheel_sticky", 2, -2), ("sand_damper", -2.5f, -1), ("sand_damper", 2.5f, -1),
            ("sand_frame_3x1", -1.5f, 0), ("sand_frame_3x1", 1.5f, 0), ("terra_cockpit_basic", 0, 1.5f), ("terra_frame_2x2", -2, 1.5f),
            ("terra_battery_basic", 1.5f, 1)), TestGround.Find("flat"));
        var result = Soundness.Of(race, seconds: 0);
        Assert.True(result is { IsRestless: false }, $"{result}");
    }

    static TestRace Race(TestRun run, string design, string ground) =>
        new(run.Host, TestDesign.Read(Path.Combine(AppContext.BaseDirectory, "Rover", "Design", $"{design}.json")), TestGround.Find(ground));
}
