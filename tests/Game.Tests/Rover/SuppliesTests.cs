using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

/// <summary>Batteries and repair kits.</summary>
public class SuppliesTests
{
    [Fact]
    public void A_lost_battery_takes_its_share_of_the_energy_that_is_left()
    {
        using var run = new TestRun();
        var race = Race(run, ("terra_battery_basic", 1.5f, -2), ("terra_battery_basic", -1.5f, -2));
        race.Rover.RealEnergy.Value = 120;
        race.Part("terra_battery_basic_2").BringDamageToPart(100);
        Assert.Equal((100f, 60f), (race.Rover.MaxEnergy.Value, race.Rover.RealEnergy.Value));
    }

    [Theory]
    [InlineData(true, 250)]
    [InlineData(false, 100)]
    public void An_iron_frame_with_its_extra_is_a_battery(bool hasExtra, float energy)
    {
        using var run = new TestRun();
        Workshop.Stock();
        var top = RoverPartsManager.Instance.PartMaxLevel("part_cave_frame_2x1");
        CoreData.BasicUserProgress = new(new() { rover_parts = [new() { ID = "part_cave_frame_2x1", level = top, extra = hasExtra }] });
        var race = Race(run, ("cave_frame_2x1", 2, -2), ("terra_battery_basic", -1.5f, -2));
        Assert.Equal((energy, energy), (race.Rover.MaxEnergy.Value, race.Rover.RealEnergy.Value));

        race.Rover.RealEnergy.Value = energy / 2;
        race.Part("cave_frame_2x1_1").BringDamageToPart(1000);
        Assert.Equal(100, race.Rover.MaxEnergy.Value, 0.001f);
        Assert.Equal(50, race.Rover.RealEnergy.Value, 0.001f);
    }

    [Fact]
    public void A_turbo_battery_holds_more_while_the_rover_is_driven_hard_but_not_when_it_is_lost()
    {
        using var run = new TestRun();
        Workshop.Tune("terra_wheel_basic", RoverPartProperties.Consumption, 0);
        Workshop.Tune("speedpack_battery", RoverPartProperties.Capacity, 100);
        var race = new TestRace(run.Host, TestDesign.Of(("terra_cockpit_basic", 0, -0.5f), ("terra_frame_1x1", 1.5f, -1),
            ("terra_frame_1x1", -1.5f, -1), ("terra_wheel_basic", 1.5f, -2), ("terra_wheel_basic", -1.5f, -2), ("speedpack_battery", 1.5f, 0)),
            TestGround.Find("flat"));
        race.Rover.RealEnergy.Value = 50;

        race.Hold(RaceInput.Gas, 1);
        Assert.Equal(120, race.Rover.MaxEnergy.Value, 0.001f);
        Assert.Equal(60, race.Rover.RealEnergy.Value, 0.001f);
        race.Hold(RaceInput.None, 1);
        Assert.Equal(100, race.Rover.MaxEnergy.Value, 0.001f);
        Assert.Equal(50, race.Rover.RealEnergy.Value, 0.001f);

        race.Hold(RaceInput.Gas, 1).Part("speedpack_battery_1").BringDamageToPart(100);
        race.Hold(RaceInput.Gas, 1);
        Assert.Equal(0, race.Rover.MaxEnergy.Value);
    }

    [Theory]
    [InlineData(5, 0, 7, 5, 0, 0)]
    [InlineData(3, 9, 7, 7, 1, 4)]
    [InlineData(0, 9, 7, 7, 0, 2)]
    [InlineData(3, 9, 0, 0, 3, 9)]
    public void Repairs_take_from_every_kit_what_the_part_can_use(int first, int second, int missing, int healed, int firstLeft, int secondLeft)
    {
        using var run = new TestRun();
        var (race, kits) = WithKits(run, first, second);
        var frame = race.Part("terra_frame_1x1_1");
        frame.BringDamageToPart(missing);
        race.Rover.Repair(frame);
        Assert.Equal(frame.MaxHealth - missing + healed, frame.Health.CurrentValue);
        Assert.Equal([firstLeft, secondLeft], kits.Select(kit => kit.RemainderHP.CurrentValue));
        Assert.Equal(firstLeft + secondLeft, race.Rover.RepairPoints.Value);
    }

    [Fact]
    public void A_broken_kit_repairs_nothing()
    {
        using var run = new TestRun();
        var (race, kits) = WithKits(run, 4, 4);
        kits[0].Part.BringDamageToPart(100);
        Assert.Equal(4, race.Rover.RepairPoints.Value);
        race.Part("terra_frame_1x1_1").BringDamageToPart(10);
        race.Rover.Repair(race.Part("terra_frame_1x1_1"));
        Assert.Equal((14, 4, 0), (race.Part("terra_frame_1x1_1").Health.CurrentValue, kits[0].RemainderHP.CurrentValue, race.Rover.RepairPoints.Value));
    }

    static (TestRace, RoverPartRepairKitSpecialPhysics[]) WithKits(TestRun run, int first, int second)
    {
        Workshop.Tune("repair_kit", RoverPartProperties.Power, 9);
        var race = Race(run, ("terra_frame_1x1", 1.5f, -2), ("repair_kit", 2.5f, -2), ("repair_kit", -1.5f, -2));
        var kits = race.Parts.Select(part => part.Get<RoverPartRepairKitSpecialPhysics>()).OfType<RoverPartRepairKitSpecialPhysics>().ToArray();
        foreach (var (kit, points) in kits.Zip([first, second]))
        {
            if (points == 9) continue;
            race.Part("terra_cockpit_basic_1").BringDamageToPart(9 - points);
            kit.Repair(race.Part("terra_cockpit_basic_1"), 9 - points);
        }
        return (race, kits);
    }

    static TestRace Race(TestRun run, params (string, float, float)[] parts) =>
        new(run.Host, TestDesign.Of([("terra_cockpit_basic", 0, -1.5f), .. parts]), TestGround.Find("flat"));
}
