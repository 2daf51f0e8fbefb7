using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class DamageTests
{
    /// <summary>A mast: what stands on a frame hangs on it alone.</summary>
    static readonly (string, float, float)[] mast =
    [
        ("terra_cockpit_basic", 0, -1.5f), ("terra_frame_1x1", 1.5f, -2), ("terra_frame_1x1", 2.5f, -2), ("terra_battery_basic", 2.5f, -1),
        ("terra_turbine_basic", 2.5f, 0), ("package_small", -1.5f, -2),
    ];

    [Theory]
    [InlineData(0.89f, 20, false)]
    [InlineData(0.9f, 19, false)]
    [InlineData(5.2f, 14, false)]
    [InlineData(50, 0, true)]
    public void A_hit_costs_as_much_health_as_it_was_fast(float speed, int left, bool isBroken)
    {
        using var run = new TestRun();
        var part = new TestRace(run.Host, TestDesign.Of(mast), TestGround.Find("flat")).Part("terra_frame_1x1_1");
        part.BringDamageToPart(speed);
        Assert.Equal((left, isBroken), (part.Health.CurrentValue, part.ElementState == ElementStates.Broken));
    }

    [Fact]
    public void Falling_on_the_ground_hurts_frames_by_their_speed_and_wheels_not_at_all()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(
            ("terra_cockpit_basic", 0, -0.5f), ("terra_frame_1x1", 1.5f, -1), ("terra_frame_1x1", -1.5f, -1),
            ("terra_frame_1x1", 1.5f, 0), ("terra_frame_1x1", 2.5f, 0), ("terra_wheel_basic", 2.5f, -1)), TestGround.Find("flat"));
        race.Hold(RaceInput.None, 2);

        // A metre takes 4.4 m/s.
        Assert.Equal(15, race.Part("terra_frame_1x1_2").Health.CurrentValue);
        Assert.Equal(20, race.Part("terra_wheel_basic_1").Health.CurrentValue);
    }

    [Fact]
    public void What_hangs_on_a_broken_part_falls_off_whole_and_its_buttons_vanish()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(mast), TestGround.Find("flat")).Hold(RaceInput.None, 1);
        Assert.Equal(GUI_ROVER_CONTROLLERS.Boost, race.Rover.GuiRoverControllers.Value);
        Assert.Equal(100, race.Rover.MaxEnergy.Value);

        race.Part("terra_frame_1x1_2").BringDamageToPart(20);
        race.Hold(RaceInput.None, 0.1f);
        Assert.Equal(
            [ElementStates.Enabled, ElementStates.Enabled, ElementStates.Broken, ElementStates.Disabled, ElementStates.Disabled, ElementStates.Enabled],
            race.Parts.Select(part => part.ElementState));
        Assert.Equal((GUI_ROVER_CONTROLLERS.None, 0f), (race.Rover.GuiRoverControllers.Value, race.Rover.MaxEnergy.Value));

        // The two fall together, from where the frame held them.
        race.Hold(RaceInput.None, 1);
        Assert.Equal(ElementStates.Disabled, race.Part("terra_turbine_basic_1").ElementState);
        Assert.Single(race.Part("terra_turbine_basic_1").NearElements);
        Assert.InRange(race.Part("terra_battery_basic_1").Object.Position.Y, 0, 1.2f);
    }

    [Fact]
    public void The_pieces_of_a_broken_part_stay_on_the_track()
    {
        using var run = new TestRun();
        // At the rear of a slow rover, which doesn't grind them down.
        var race = new TestRace(run.Host, "first", "hills").Hold(RaceInput.Gas, 1);
        race.Part("terra_battery_basic_1").BringDamageToPart(100);
        var pieces = race.Part("terra_battery_basic_1").Object.GetAllBelow<BrokenPartDestroyer>();
        Assert.NotEmpty(pieces);
        race.Hold(RaceInput.Gas, 2);
        Assert.All(pieces, piece => Assert.True(piece.Object.Active));
    }

    [Fact]
    public void A_broken_hover_board_leaves_nothing_unseen_in_the_way()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "glider", "flat").Hold(RaceInput.None, 1);
        var board = race.Part("speedpack_platform_1");
        board.BringDamageToPart(1000);
        race.Hold(RaceInput.None, 1);
        var solid = new List<Collider>();
        App.Physics.FindInside(Bounds.Around(board.Object.Position, new(20, 20)), solid, LayerMask.Of(LayerPresets.BrokenRoverPhysicParts));
        Assert.All(solid, collider => Assert.NotNull(collider.Object.GetBelow<Renderer>()));
    }

    [Theory]
    [InlineData(0.01f, 0, 0)]
    [InlineData(0.35f, 7, 12)]
    public void A_tyre_is_hurt_by_its_speed_into_an_obstacle_and_not_by_rolling_over_it(float height, int least, int most)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "flat");
        for (var i = 0; i < 5; i++)
        {
            var slab = run.Create("Slab");
            slab.Position = new(50 + i * 1.25f, height - 0.5f);
            slab.Add(new BoxCollider { Size = new(1.25f, 1) });
        }
        var tyre = race.Part("terra_wheel_basic_2");
        var hits = new List<int>();
        tyre.Damaged += (_, amount) => hits.Add(amount);
        race.Hold(RaceInput.Gas, 8);
        Assert.InRange(hits.FirstOrDefault(), least, most);
    }

    [Theory]
    [InlineData("package_small_1", RaceEndReason.MissingCargoOrPackage)]
    [InlineData("terra_cockpit_basic_1", RaceEndReason.PilotDown)]
    public void Without_its_package_or_cockpit_a_rover_has_failed(string part, RaceEndReason reason)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(mast), TestGround.Find("flat"));
        race.Part(part).BringDamageToPart(100);
        Assert.Equal(reason, race.Hold(RaceInput.None, 1).End);
    }

    [Fact]
    public void Iron_frames_hold_on_more_firmly()
    {
        using var run = new TestRun();
        Workshop.Tune("cave_frame_2x1", RoverPartProperties.Health, 20);
        Workshop.Tune("terra_cockpit_basic", RoverPartProperties.Health, 10);
        var race = new TestRace(run.Host, TestDesign.Of(("cave_frame_2x1", 0, -2), ("terra_cockpit_basic", 0, -0.5f)), TestGround.Find("flat"));
        Assert.Equal([85_400], race.Parts.SelectMany(part => part.NearElements.Keys).Select(link => link.BreakForce).Distinct());
    }

    [Fact]
    public void Links_are_as_strong_as_the_parts_that_they_hold()
    {
        using var run = new TestRun();
        Workshop.Tune("terra_frame_1x1", RoverPartProperties.Health, 10);
        Workshop.Tune("terra_battery_basic", RoverPartProperties.Health, 20);
        var race = new TestRace(run.Host, TestDesign.Of(mast), TestGround.Find("flat"));
        var (frame, battery) = (race.Part("terra_frame_1x1_2"), race.Part("terra_battery_basic_1"));
        var links = frame.NearElements.Where(link => link.Value == battery).Concat(battery.NearElements.Where(link => link.Value == frame));
        Assert.Equal([64_050, 64_050], links.Select(link => link.Key.BreakForce));
    }
}
