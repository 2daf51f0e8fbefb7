using System.Numerics;
using Dunetrekka.LocalCloud;

namespace Dunetrekka.Game;

/// <summary>Makes up the replay of a rival, who never drove: a ghost is led along the week's track, and recorded like any rover.</summary>
public static class RivalReplay
{
    /// <summary>The middle of the grid, whose floor is the start platform's deck.</summary>
    static readonly Vector2 start = new(-5, 2.5f);

    /// <returns>Its text, or none for a mission that this game doesn't know.</returns>
    public static async Task<string?> Make(RivalRun run)
    {
        var resources = ResourcesManager.Instance;
        if (await App.Work.Run(() => resources.LoadPlan(run.Mission)) is not { Library: not null } track) return null;
        return await App.Work.Run(Make(run, track).Pack);
    }

    public static ReplayStream Make(RivalRun run, TrackPlan track)
    {
        // It never comes to life, as it belongs to no scene.
        var ghost = new SceneObject("Rival");
        var items = RoverBuilder.BuildShadowParts(run.Rover, ghost, "");
        var design = RoverPartsManager.Instance.Known(run.Rover, part => part.ID).Select(part => new RoverDataModelElement(part)).ToList();
        var mileage = FloatRounding.ToFloatFromInt(run.Mileage);
        var feet = FeetOf(design);
        var foot = new Vector2(feet.Center.X, feet.Min.Y + ShadowForm.Sag);
        var cockpit = design.Last(part => RoverPartsManager.IsCockpit(RoverPartsManager.Instance.GetGameItemByID(part.ElementID))).Position;
        var gravity = GameLocationsManager.Instance.GetLocationByMissionID(run.Mission)!.Gravity;
        var drive = new RivalDrive(new(track, run.Seed, mileage + 2 * feet.Width), gravity, new(run.Mileage))
        {
            Position = start + foot, Wheelbase = feet.Width, Cockpit = cockpit - foot, Mileage = mileage,
            Height = design.Max(part => part.Area.Max.Y) - foot.Y,
        };

        foreach (var toggle in items.OfType<RoverShadowToggleItem>()) toggle.IsBoosting = () => drive.IsBoosting;
        var stream = new ShadowStream(items);
        foreach (var (index, _) in drive.Steps().Index())
        {
            if ((index + 1) % ReplayController.REPLAY_STREM_FRAME != 0) continue;
            foreach (var (element, part) in design.Zip(ghost.Children))
            {
                part.LocalPosition = drive.Position - start + Angle.Rotate(element.Position - foot, drive.Lean);
                part.LocalRotation = element.Rotation + drive.Lean;
                Spin(part, element, drive);
            }
            stream.MakeRecord();
        }

        var place = FloatRounding.ToSubclassPositionFromV3(start);
        return new()
        {
            Rover = run.Rover, FixedDeltaTime = ReplayController.RecordMilliseconds, Location = run.Mission, Seed = run.Seed,
            Stream = stream.ToString(), PosX = place.x, PosY = place.y,
            PilotSkin = SkinsManager.Instance.Known(run.Skins, id => id).Select(id => SkinsManager.Instance.GetGameItemByID(id))
                .DistinctBy(skin => skin.SkinClothes).ToDictionary(skin => skin.SkinClothes, skin => skin.ID),
        };
    }

    /// <summary>From the middle of the first cell that stands on the ground to that of the last.</summary>
    static Bounds FeetOf(List<RoverDataModelElement> design)
    {
        const float HalfCell = 0.5f;
        var floor = design.Min(part => part.Area.Min.Y);
        var lowest = design.Select(part => part.Area).Where(area => area.Min.Y < floor + HalfCell).ToList();
        var (left, right) = (lowest.Min(area => area.Min.X) + HalfCell, lowest.Max(area => area.Max.X) - HalfCell);
        return new(new(left, floor), new(MathF.Max(right, left + HalfCell), floor));
    }

    static void Spin(SceneObject part, RoverDataModelElement element, RivalDrive drive)
    {
        const float BladeDegreesPerMetre = 100;
        part.GetBelow<Blade>()?.Turn = drive.Position.X * BladeDegreesPerMetre;
        foreach (var wheel in part.Get<RoverShadowSimpleWheelItem>()?.Wheels ?? [])
        {
            var radius = PartBlueprints.All[element.ElementID].Bodies[wheel.Name].Shapes[0].Circle!.Value;
            wheel.Rotation = -Angle.ToDegrees((drive.Position.X - start.X) / radius);
        }
    }
}
