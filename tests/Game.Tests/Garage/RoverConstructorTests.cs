using System.Numerics;
using static Dunetrekka.Game.Tests.Garage.Building;

namespace Dunetrekka.Game.Tests.Garage;

public class RoverConstructorTests
{
    static readonly SubclassRoverModelElement cockpit = Part(Cockpit, 0, 0.5f);

    [Theory]
    [InlineData(3.7f, 1.5f, 1, 1, 3.5f, 2)]
    [InlineData(3.7f, 0.5f, 2, 1, 4, 0)]
    [InlineData(2.5f, 0.7f, 2, 2, 2, 0.5f)]
    [InlineData(-4.9f, -2.4f, 3, 2, -3.5f, -1.5f)]
    [InlineData(5, 2.5f, 1, 1, 4.5f, 2)]
    public void A_part_snaps_by_its_size_and_stays_within_the_grid(float x, float y, int width, int height, float toX, float toY) =>
        Assert.Equal(new(toX, toY), Lattice.Snap(new(x, y), (width, height)));

    [Fact]
    public void A_dropped_part_pushes_out_what_it_covers_but_never_the_cockpit()
    {
        using var run = InGarage(cockpit, Part(Frame, 1.5f, 0), Part(Frame, 2.5f, 0), Part(Frame, 3.5f, 0));
        var (putIn, putOut) = (0, 0);
        Constructor.OnPutInPart += () => putIn++;
        Constructor.OnPutOutPart += () => putOut++;
        var whole = Constructor.CenterOfMass.CurrentValue;

        Assert.Equal((true, default), (Hold(New(Tyre), 0.5f, 0).IsUnwanted, PartAt(-0.5f, 1).Push));
        Assert.Equal((1, 1), (PartAt(-0.5f, 1).CrossingCount, Copies(Tyre)));
        Constructor.PutInZone();
        Assert.Equal((0, 1, PlayAvailableStatus.IsOutAnimation), (putIn, putOut, Constructor.IsRaceAvailable()));
        run.Host.StepSeconds(0.6);
        Assert.Equal((0, 0), (PartAt(-0.5f, 1).CrossingCount, Copies(Tyre)));

        // The big wheel has no screw at its sides, so the last frame is cut off.
        Assert.False(Hold(New("sand_wheel_big"), 2, 0.5f).IsUnwanted);
        Assert.Equal(2, Constructor.Elements.Count(part => part.Push != default));
        Constructor.PutInZone();
        Assert.Equal((1, 3, 2), (putIn, Constructor.Elements.Count, Copies(Frame)));
        Assert.True(Constructor.IsSomePartsRotateOrMoving);
        Assert.True(PartAt(3.5f, 0).IsDisconnected);
        Assert.NotEqual(whole, PartAt(0, 0).CenterOfMass);
        Assert.Equal(PartAt(0, 0).CenterOfMass, Constructor.CenterOfMass.CurrentValue);
        run.Host.StepSeconds(0.6);
        Assert.Equal([Cockpit, Frame, "sand_wheel_big"], Saved);
    }

    [Fact]
    public void There_is_always_one_cockpit()
    {
        using var run = InGarage(cockpit, Part(Frame, 1.5f, 0));
        Hold(PartAt(0, 0), 9, 0);
        Constructor.PutOutZone();
        run.Host.StepSeconds(0.15);
        Assert.False(PartAt(1.5f, 0).IsDisconnected);

        foreach (var (x, winner) in new[] { (2, Cockpit), (1, Cockpit), (-3, "ice_cockpit") })
        {
            Hold(New("ice_cockpit"), x, 0.5f);
            if (winner != Cockpit) Assert.Equal(1, PartAt(0, 0).CrossingCount);
            Constructor.PutInZone();
            run.Host.StepSeconds(0.6);
            Assert.Equal([Frame, winner], Saved.OrderBy(id => id != Frame));
        }
        Drop(New(Cockpit), -2, 0.5f);
        Constructor.DeleteRoverConstruction();
        run.Host.StepSeconds(0.6);
        Assert.Equal([Cockpit], Saved);
    }

    [Fact]
    public void A_wheel_turns_by_itself_until_it_holds_and_other_parts_do_not()
    {
        using var run = InGarage(cockpit, Part(Frame, 1.5f, 0), Part(Frame, 2.5f, 1));
        var turns = 0;
        Constructor.OnPartRotateComplete += () => turns++;
        var (far, beam) = (Drop(New(Tyre), -3.5f, 0), Drop(New(Beam), 4, -2));
        var wheel = Drop(New(Tyre), -1.5f, 0);
        Assert.Equal(PlayAvailableStatus.IsRotated, Constructor.IsRaceAvailable());
        run.Host.StepSeconds(0.05);
        Assert.InRange(wheel.Object.LocalRotation, -100, -1);
        run.Host.StepSeconds(0.2);
        Assert.Equal((270, false, 1), (wheel.RotateAngle, wheel.IsDisconnected, turns));
        Assert.Equal((0, true, 0), (far.RotateAngle, far.IsDisconnected, beam.RotateAngle));

        var between = Drop(New(Tyre), 2.5f, 0);
        int[] angles = [between.RotateAngle, Click(between), Click(between), Click(wheel), Click(far)];
        Assert.Equal([0, 90, 0, 270, 90], angles);

        int Click(RoverModelElement part)
        {
            Constructor.RotateRME(part);
            run.Host.StepSeconds(0.25);
            return part.RotateAngle;
        }
    }

    [Fact]
    public void The_screws_that_light_up_for_a_held_wheel_are_those_that_it_will_hold_on_to()
    {
        SubclassRoverModelElement[] design =
            [cockpit, Part(Frame, 1.5f, 0), Part(Frame, 2.5f, 1), Part(Beam, -2, -1), Part(Battery, -2.5f, 1), Part(Frame, 4.5f, -1)];
        using var run = InGarage(design);
        foreach (var place in Lattice.PlacesFor((1, 1)))
        {
            Show(design);
            var wheel = Hold(New(Tyre), place.X, place.Y);
            string[] lit = [.. from part in Constructor.Elements where part != wheel && part.NearElements.Any(screw => screw.IsMeeting) select part.ElementName];
            var isWanted = !wheel.IsUnwanted;
            Assert.All(Constructor.Elements.SelectMany(part => part.NearElements).Where(screw => screw.IsMeeting), screw => Assert.True(screw.IsMarked));
            Constructor.PutInZone();
            run.Host.StepSeconds(1.2);
            if (isWanted) Assert.Equal(lit, Constructor.Elements.Where(wheel.Neighbours.Contains).Select(part => part.ElementName));
            else Assert.Empty(lit);
        }
    }

    [Fact]
    public void A_wheel_that_is_clicked_while_the_cockpit_springs_back_finds_it_in_its_place()
    {
        using var run = InGarage(cockpit, Part(Tyre, -1.5f, 0, rotation: 270));
        var wheel = PartAt(-1.5f, 0);
        Hold(PartAt(0, 0), -9, 0);
        Constructor.PutOutZone();
        Constructor.RotateRME(wheel);
        run.Host.StepSeconds(1);
        Assert.Equal((270, false), (wheel.RotateAngle, wheel.IsDisconnected));
    }

    [Fact]
    public void A_turn_skips_angles_outside_the_grid_goes_on_past_overlaps_and_ends_on_the_lattice()
    {
        using var run = InGarage(cockpit, Part(Beam, -3, 2), Part(Beam, 3, 0), Part(Frame, 2.5f, 1));
        var (atEdge, crowded) = (PartAt(-3.5f, 2), PartAt(2.5f, 0));
        Constructor.RotateRME(atEdge);
        run.Host.StepSeconds(0.25);
        Assert.Equal(new(new(-4, 2), 180, false), atEdge.Pose);

        Constructor.RotateRME(crowded);
        run.Host.StepSeconds(0.25);
        Assert.True(Constructor.IsSomePartsRotateOrMoving);
        run.Host.StepSeconds(0.25);
        Assert.Equal(new(new(2, 0), 180, false), crowded.Pose);
        Assert.Equal((false, 0), (crowded.IsDisconnected, crowded.CrossingCount));
    }

    [Fact]
    public void A_part_that_overlaps_at_every_angle_stops_where_it_began()
    {
        using var run = InGarage(cockpit, Part(Frame, 1.5f, 0), Part(Battery, 1.5f, 0));
        var battery = PartAt(1.5f, 0);
        Constructor.RotateRME(battery);
        run.Host.StepSeconds(1);
        Assert.Equal((false, 0, true), (Constructor.IsSomePartsRotateOrMoving, battery.RotateAngle, RoverConstructor.HasRMEConnection(battery)));
    }

    [Fact]
    public void Deleting_or_leaving_in_mid_motion_blocks_and_loses_nothing()
    {
        using var run = InGarage(cockpit);
        Drop(New(Tyre), -1.5f, 0);
        Constructor.DeleteRoverConstruction();
        Assert.False(Constructor.IsSomePartsRotateOrMoving);

        foreach (var leave in new Action[] { () => Drop(New(Tyre), -1.5f, 0), () => Hold(New(Frame), 3, 0), () => Hold(PartAt(0, 0), 3, 1) })
        {
            leave();
            Constructor.ExitWithSave(trackRebuildRover: true);
            var design = CoreData.BasicUserProfile!.RoverDataModel.Value!;
            Assert.Equal([(new Vector2(0, 0.5f), 0, 1), (new(-1.5f, 0), 270, 1)],
                design.Select(part => (part.Position, part.Rotation, part.NearElementsNames.Count)));
            Constructor.ShowConstructor();
            Assert.False(Constructor.IsSomePartsRotateOrMoving);
        }
    }

    [Fact]
    public void A_mirrored_lamp_is_kept_over_a_restart_and_races_with_its_beam_backwards()
    {
        using var run = InGarage(cockpit, Part(Battery, 1.5f, 0), Part(Lamp, -1.5f, 0), Part("exhaust", 2.5f, 0, name: "pipe~m"));
        Assert.True(PartAt(-1.5f, 0).IsDisconnected);
        Constructor.FlipRME(PartAt(-1.5f, 0));
        Assert.Equal(PlayAvailableStatus.IsRotated, Constructor.IsRaceAvailable());
        run.Host.StepSeconds(1);

        run.Restart();
        run.EnterMenu().Host.StepSeconds(1);
        Assert.Equal((-1, false), (PartAt(-1.5f, 0).FlipPosition.X, PartAt(-1.5f, 0).IsDisconnected));
        Constructor.ExitWithSave(trackRebuildRover: false);
        RoverBuilder.Instance.SetSpawnPositionRealRover();
        var cockpitPart = RoverBuilder.Instance.BuildRealRover().Object;
        run.Host.StepSeconds(0.3);
        var lamp = RoverBuilder.Instance.RoverPhysicsModel[2];
        Assert.Equal((ElementStates.Enabled, 1), (lamp.ElementState, lamp.NearElements.Count));
        Assert.Equal(0, Vector2.Distance(new(-1.5f, -0.5f), cockpitPart.WorldToLocal(lamp.Object.Position)), 0.02);
        Assert.InRange(lamp.Object.GetAllBelow<Light>().MaxBy(light => light.Radius)!.Object.Rotation, 170, 190);

        var smoke = RoverBuilder.Instance.RoverPhysicsModel[3].Object.GetBelow<ParticleSystem>()!.Object;
        Assert.True(cockpitPart.WorldToLocal(smoke.Position).X > 2.6f);
    }

    [Fact]
    public void A_damaged_design_is_mended()
    {
        using var run = InGarage(Part(Frame, -0.5f, 0, name: "twin"), Part(Frame, 0.6f, 0, 100, "twin~m"), Part(Beam, 70, -9), Part("gone", 0, 2));
        var design = CoreData.BasicUserProfile!.RoverDataModel.Value!;
        Assert.Equal(design.Count, design.DistinctBy(part => ElementNames.Mirrored(part.ElementName, false)).Count());
        Assert.Equal([new(new(0.5f, 0), 90, true), new(new(4, -2), 0, false)], design[1..3].Select(part => part.Pose));
        Assert.Single(design, part => part.ElementID == "part_" + Cockpit);
        Assert.DoesNotContain(design, part => design.Exists(other => other != part && other.Area.Overlaps(part.Area)));
    }

    [Fact]
    public void A_race_needs_energy_and_every_package_on_the_rover()
    {
        using var run = InGarage(cockpit, Part("cave_frame_2x1", 0, -1));
        Assert.Equal(PlayAvailableStatus.MissingBattery, Constructor.IsRaceAvailable());
        var iron = PartAt(0.5f, -1).PartDataItem;
        Progress.RoverParts.Value[iron.ID] = new(iron, 0, 1, extra: false);
        Constructor.ShowConstructor();
        Progress.RoverParts.Value[iron.ID].UnlockExtra();
        Assert.True(PartAt(0.5f, -1).ExtraParts[0].Active);

        var mission = GameMissionsManager.Instance.GetAllItemsID().Select(GameMissionsManager.Instance.GetGameItemByID)
            .First(one => one.PartPackagesIDs is ["part_package_small", "part_package_small"]);
        Progress.CompanyMissions.Value[mission.ID] = new(mission.ID);
        Progress.ActiveCompanyMissionID.Value = mission.ID;
        Drop(New("package_small"), 1.5f, -1);
        Assert.Equal(PlayAvailableStatus.MissingPackage, Constructor.IsRaceAvailable());
        Drop(New("package_small"), 4.5f, 1);
        Assert.Equal(PlayAvailableStatus.MissingPackage, Constructor.IsRaceAvailable());
        Progress.CompanyMissions.Value[mission.ID] = new(new SubclassMissionProgress { ID = mission.ID, stars = 3 });
        Assert.Equal(PlayAvailableStatus.MissingPackage, Constructor.IsRaceAvailable());
        Progress.CompanyMissions.Value[mission.ID] = new(mission.ID);
        Drop(PartAt(4.5f, 1), -1.5f, -1);
        Assert.Equal(PlayAvailableStatus.Available, Constructor.IsRaceAvailable());
    }

    [Fact]
    public void One_wheel_must_hold_unless_the_rover_has_none()
    {
        var battery = Part(Battery, 1.5f, 0);
        using var run = InGarage(cockpit, battery, Part(Tyre, -3.5f, -2), Part(Tyre, 3.5f, -2));
        Progress.CompanyMissions.Value["l1_m2"] = new(new SubclassMissionProgress { ID = "l1_m2", stars = 3 });
        Assert.Equal(PlayAvailableStatus.LooseWheels, Constructor.IsRaceAvailable());
        Drop(PartAt(3.5f, -2), 1.5f, -1);
        Assert.Equal(PlayAvailableStatus.Available, Constructor.IsRaceAvailable());
        Show(cockpit, battery);
        Assert.Equal(PlayAvailableStatus.Available, Constructor.IsRaceAvailable());
    }

    [Fact]
    public void Cells_light_up_under_parts_and_beside_screws()
    {
        using var run = InGarage();
        Constructor.BackgroundGrid.UpdateCellsFilling([Bounds.Around(new(-4, -2), new(1.92f, 0.92f))], [new(4.5f, 2.59f), new(-4.5f, 2.61f), new(0, 0)]);
        Assert.Equal([new(-4.5f, -2), new(-3.5f, -2), new(-0.5f, 0), new(0.5f, 0), new Vector2(4.5f, 2)],
            from cell in Constructor.BackgroundGrid.ConstructorGrid.Children where cell.Get<SpriteRenderer>()!.Color.A > 0.2f select cell.LocalPosition);
    }
}
