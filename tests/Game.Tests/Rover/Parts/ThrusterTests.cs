using System.Numerics;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class ThrusterTests
{
    /// <summary>Rovers begin to fall here, and never arrive.</summary>
    static readonly TestGround abyss = new("abyss", [new(-10, -9000), new(9000, -9000)], 9000);

    /// <summary>Weighs what a thruster adds to the momentum of a falling, tumbling rover in each step.</summary>
    [Theory]
    [InlineData("terra_turbine_basic", RaceInput.Boost, 6)]
    [InlineData("ice_gyroturbine", RaceInput.Boost, 6, true)]
    [InlineData("speedpack_turbine", RaceInput.Gas, 6)]
    [InlineData("speedpack_turbine", RaceInput.Brake, -6)]
    [InlineData("halloween_turbo_broom", RaceInput.Boost, 6)]
    [InlineData("acid_propeller", RaceInput.Gas, 0.8f)]
    [InlineData("acid_propeller", RaceInput.Brake, -0.8f)]
    public void Thrusters_push_the_less_the_faster_the_rover_is(string id, RaceInput input, float strength, bool keepsDirection = false)
    {
        using var run = new TestRun();
        var design = TestDesign.Of(("terra_cockpit_basic", 0, 0), ("terra_battery_basic", 0.5f, -1.5f), (id, -0.5f, -1.5f));
        var race = new TestRace(run.Host, design, abyss).Hold(input, 2);
        var thruster = race.Part(id + "_1");
        var scales = race.Rover.Object.Add(new Scales(race, thruster));
        race.Hold(input, 1);

        var power = thruster.GetProperty(RoverPartProperties.Power) / 0.043f;
        Assert.InRange(scales.Steps.Count, 45, 50);
        Assert.True(!keepsDirection || scales.Steps[^1].Turn is > 20 and < 340);
        Assert.All(scales.Steps, step =>
        {
            var direction = Angle.Direction(keepsDirection ? 0 : step.Turn);
            Assert.InRange(Vector2.Distance(strength * power / MathF.Max(step.Speed, 2) * direction, step.Force), 0, 1);
        });
    }

    [Theory]
    [InlineData("terra_turbine_basic")]
    [InlineData("speedpack_turbine")]
    public void A_turbine_that_is_cut_off_flies_away_and_bursts_but_not_before_the_start(string id)
    {
        using var run = new TestRun();
        var design = TestDesign.Of(
            ("terra_cockpit_basic", 0, 0), ("terra_battery_basic", 0.5f, -1.5f), ("terra_frame_1x1", 0.5f, -2.5f), (id, 0.5f, -3.5f));
        foreach (var isStarted in new[] { true, false })
        {
            var race = new TestRace(run.Host, design, abyss).Hold(isStarted ? RaceInput.Gas : RaceInput.None, 0.1f);
            var turbine = race.Part(id + "_1");
            race.Part("terra_frame_1x1_1").BringDamageToPart(1000);
            race.Hold(RaceInput.None, 2.9f);
            Assert.Equal(ElementStates.Disabled, turbine.ElementState);
            Assert.Equal(isStarted, MathF.Abs(turbine.Object.Position.X - race.Rover.CockpitPosition.Value.X) > 5);
            race.Hold(RaceInput.None, 0.2f);
            Assert.Equal(isStarted ? ElementStates.Broken : ElementStates.Disabled, turbine.ElementState);
        }
    }

    [Fact]
    public void A_propeller_runs_down_slowly_and_pushes_on_for_nothing()
    {
        using var run = new TestRun();
        var design = TestDesign.Of(("terra_cockpit_basic", 0, 0), ("terra_battery_basic", 0.5f, -1.5f), ("acid_propeller", -0.5f, -1.5f));
        var race = new TestRace(run.Host, design, abyss).Hold(RaceInput.Gas, 3);
        race.Hold(RaceInput.None, 0.5f);
        var energy = race.Rover.RealEnergy.Value;
        var scales = race.Rover.Object.Add(new Scales(race, race.Part("acid_propeller_1")));
        race.Hold(RaceInput.None, 3);
        Assert.Equal(energy, race.Rover.RealEnergy.Value);
        Assert.True(scales.Steps[0].Force.Length() > 10);
        Assert.InRange(scales.Steps.Count(step => step.Force.Length() > 0.5f), 65, 75);
    }

    [Fact]
    public void A_propeller_keeps_its_spin_while_the_pedal_is_held_without_energy()
    {
        using var run = new TestRun();
        var design = TestDesign.Of(("terra_cockpit_basic", 0, 0), ("terra_battery_basic", 0.5f, -1.5f), ("acid_propeller", -0.5f, -1.5f));
        var race = new TestRace(run.Host, design, abyss).Hold(RaceInput.Gas, 3);
        var propeller = race.Part("acid_propeller_1");
        race.Rover.RealEnergy.Value = 0;
        var scales = race.Rover.Object.Add(new Scales(race, propeller));
        race.Hold(RaceInput.Gas, 2);
        Assert.All(scales.Steps, step => Assert.InRange(step.Force.Length(), 0, 1));

        race.Rover.Refuel(propeller.Object);
        race.Hold(RaceInput.Gas, 0.1f);
        var full = 0.8f * propeller.Get<Thruster>()!.Power / scales.Steps[^1].Speed;
        Assert.Equal(full, scales.Steps[^1].Force.Length(), full / 5);
    }

    /// <summary>Reads after the black box has and before the thruster pushes.</summary>
    sealed class Scales(TestRace race, RoverPhysicsElement thruster) : Component, IFixedUpdate
    {
        (Vector2 Momentum, float Speed, float Turn)? last;

        public override int Order => -5;

        public List<(float Speed, float Turn, Vector2 Force)> Steps { get; } = [];

        public void FixedUpdate()
        {
            Body[] bodies = [.. race.Parts.SelectMany(part => part.Object.GetAllBelow<Body>())];
            var momentum = bodies.Aggregate(Vector2.Zero, (sum, body) => sum + body.Mass * body.Velocity);
            var weight = bodies.Sum(body => body.Mass) * App.Physics.Gravity;
            if (last is { } step) Steps.Add((step.Speed, step.Turn, (momentum - step.Momentum) / App.Time.FixedStep - weight));
            last = (momentum, MathF.Abs(race.Rover.RealSpeedGlobal.Value), thruster.Object.Rotation);
        }
    }
}
