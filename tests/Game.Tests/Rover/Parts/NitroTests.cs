using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class NitroTests
{
    static readonly IReadOnlyList<RoverDataModelElement> design = TestDesign.Of(
        ("terra_wheel_basic", -1.5f, -2), ("terra_wheel_basic", 1.5f, -2), ("sand_frame_3x1", -0.5f, -1), ("terra_frame_1x1", 1.5f, -1),
        ("terra_battery_basic", -1.5f, 0), ("terra_cockpit_basic", 0, 0.5f), ("nitro", 1.5f, 0));

    [Fact]
    public void Nitro_makes_the_rover_faster_for_ten_seconds_once()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, design, new TestGround("plain", [new(-10, 0), new(3000, 0)], 3000)).Hold(RaceInput.Gas, 8);
        var speed = race.Rover.RealSpeedGlobal.Value;
        race.Hold(RaceInput.Gas | RaceInput.Nitro, 9.5f);
        Assert.InRange(race.Rover.RealSpeedGlobal.Value / speed, 1.3f, 2);
        race.Hold(RaceInput.Gas, 3);
        Assert.Equal(speed, race.Rover.RealSpeedGlobal.Value, 1f);
        Assert.Empty(race.Rover.AvailablesNitro);
    }

    [Fact]
    public void A_badly_hurt_nitro_ends_its_boost_and_blows_off_until_it_is_repaired()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, design, TestGround.Find("flat")).Hold(RaceInput.Gas | RaceInput.Nitro, 3);
        var nitro = race.Part("nitro_1");
        var fast = race.Rover.Wheels[0].MainWheel.MaxWheelRPM;
        nitro.BringDamageToPart(nitro.MaxHealth / 2);
        Assert.Equal(fast, race.Rover.Wheels[0].MainWheel.MaxWheelRPM);
        nitro.BringDamageToPart(1);
        Assert.True(race.Rover.Wheels[0].MainWheel.MaxWheelRPM < fast);
        Assert.Empty(race.Rover.AvailablesNitro);
        nitro.Heal(1);
        Assert.Single(race.Rover.AvailablesNitro);
    }

    [Fact]
    public void The_gas_of_a_burst_bottle_hisses_on_from_a_splinter()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.WithEveryGadget(), TestGround.Find("flat")).Hold(RaceInput.Gas, 1);
        var bottle = race.Part("nitro_1");
        var gas = bottle.Object.Find("gas")!;
        bottle.BringDamageToPart(1000);
        race.Hold(RaceInput.None, 1);
        Assert.NotNull(gas.Parent!.Get<BrokenPartDestroyer>());
        Assert.False(gas.Get<ParticleSystem>()!.Particles.IsEmpty);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(6, true)]
    public void Repairing_a_nitro_that_has_blown_off_already_is_warned_of(float seconds, bool isWarned)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, design, TestGround.Find("flat"));
        var nitro = race.Part("nitro_1");
        var lines = new List<string>();
        App.Log.Written += (_, line) => lines.Add(line);
        nitro.BringDamageToPart(nitro.MaxHealth / 2 + 1);
        race.Hold(RaceInput.None, seconds);
        nitro.Heal(nitro.MaxHealth);
        Assert.Equal(isWarned, lines.Contains("RoverPartNitroSpecialPhysics.DeactivateDeflation: no deflation."));
    }
}
