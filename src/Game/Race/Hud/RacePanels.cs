using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The gauges of the race's screen, each dressed.</summary>
public static class RacePanels
{
    static readonly TextStyle Count = Texts.Count with { Wraps = false };

    /// <summary>Has a <see cref="BatteryViewUI"/> on its object too.</summary>
    public static SpeedometerUI AddSpeedometer(this Component parent, string name)
    {
        const int CellCount = 14;
        var hub = new Vector2(250, 8);
        var face = parent.AddImage(name, Art.Kit("speedometer")).Sized(500, 254);
        var alarm = face.AddImage("Alarm", Art.Kit("speedometer_alarm")).Stretch();
        var cells = face.AddRect("Cells").Stretch();
        for (var i = 1; i <= CellCount; i++)
            cells.AddImage("Cell", Art.Kit($"speedometer_battery#cell{i}")).Stretch().Object.Add<PingPongAnimation>();

        var arc = AddOnHub("Arc", "speedometer_arc", At.Center, hub);
        arc.FillFrom = FillFrom.Clock;
        arc.Object.LocalRotation = SpeedometerUI.AngleAtRest - 90;
        var shadow = AddOnHub("Shadow", "needle", new(12f / 180, 0.5f), hub + new Vector2(6, -6)).Colored(Color.Black.WithAlpha(0.35f));
        var needle = AddOnHub("Needle", "needle", shadow.Rect.Pivot, hub);
        face.AddImage("Plate", Art.Kit("speedometer#plate")).Stretch();
        var warning = face.AddIcon("battery_warning", 92).Pin(At.Bottom, new(0, 78));
        warning.Object.Active = false;

        var speed = face.AddLabel("Speed", "0", Texts.Number with { Size = 66 }).Pin(At.BottomLeft, new(166, 4), new(120, 70));
        face.AddLabel("Unit", TextPresets.GetLocalization(InGameText.SPEED_UNITS_FORMAT), Texts.Label.Quiet)
            .Pin(At.BottomLeft, new(270, 8), new(64, 40));
        face.AddIcon("capacity", 40).Pin(At.BottomLeft, new(342, 6));
        var charge = face.AddLabel("Charge", "0", Count with { Size = 28, Align = At.Left }).Pin(At.BottomLeft, new(377, 4), new(54, 40));
        face.Object.Add(new BatteryViewUI([alarm], warning.Object, charge) { OriginalColor = Color.Clear });
        return face.Object.Add(new SpeedometerUI(needle.Rect, shadow.Rect, arc, speed) { Speed = 0, Acceleration = 0 });

        Image AddOnHub(string piece, string art, Vector2 pivot, Vector2 place)
        {
            var image = face.AddImage(piece, Art.Kit(art));
            image.Rect.Set(At.BottomLeft, At.BottomLeft, pivot, place, image.Rect.Size);
            return image;
        }
    }

    public static CargoInfoUI AddCargoInfo(this Component parent, string name)
    {
        var root = parent.AddColumn(name, 8, alignment: At.TopLeft);
        var panel = root.AddRow("Panel", 12, new(16, 15, 16, 15)).OnPanel();
        panel.AddIcon("cargo", 70);
        var bars = panel.AddColumn("Bars", 4).Sized(width: 226);
        var timer = root.AddRow("BombTimer", 8, new(12, 4, 24, 6)).OnPanel();
        timer.AddIcon("bomb_timer", 72);
        timer.AddLabel("Seconds", "", Texts.Number with { Size = 48, Color = Colors.Reward, Wraps = false }).Sized(width: 108);
        return root.Object.Add(new CargoInfoUI(bars, timer.Object));
    }

    /// <summary>A bar with its number beside it.</summary>
    public static RPEHealthUI AddPackageBar(this Component parent, string name)
    {
        var row = parent.AddRect(name).Sized(226, 40);
        var bar = row.AddProgressBar("Bar", BarColor.White).Pin(At.Left, default, new(160, 36));
        var number = row.AddLabel("Health", "", Count with { Color = Color.White }).Pin(At.Center, new(83, 0), new(60, 40));
        return row.Object.Add(new RPEHealthUI(number, bar));
    }

    /// <summary>A small bar with its number above it, to lie on a part.</summary>
    public static RPEHealthUI AddHealthMarker(this Component parent, string name)
    {
        const float BarScale = 0.6f;
        var marker = parent.AddRect(name).Sized(88, 60);
        var bar = marker.AddProgressBar("Bar", BarColor.White).Pin(At.Bottom, default, new(88 / BarScale, 36));
        bar.Object.LocalScale = new(BarScale);
        var number = marker.AddLabel("Health", "", Texts.Section with { Color = Color.White, Wraps = false })
            .Pin(At.Center, new(0, 12), new(88, 44));
        return marker.Object.Add(new RPEHealthUI(number, bar) { MaxValueAsText = true });
    }

    /// <summary>The minimap, and the mission's progress below it.</summary>
    public static Stack AddWayPanel(this Component parent, string name)
    {
        var panel = parent.AddColumn(name, 2, new(12, 12, 12, 12), stretches: true).OnPanel();
        panel.AddMinimap("Minimap");
        panel.AddRaceProgress("Progress");
        return panel;
    }

    public static DistancePointerUI AddFinishPointer(this Component parent, string name) => AddPointer(
        parent, name, "finish_pointer", "flag", (sign, label) => new(sign, label) { MaxDistance = 100, ShowNearStart = true });

    public static DistancePointerUI AddEnergyPointer(this Component parent, string name) =>
        AddPointer(parent, name, "energy_pointer", "capacity", (sign, label) => new(sign, label) { MaxDistance = 60 });

    static DistancePointerUI AddPointer(Component parent, string name, string art, string icon, Func<Group, Label, DistancePointerUI> make)
    {
        var band = parent.AddRect(name).Sized(240, 270);
        var sign = band.AddImage("Sign", Art.Kit(art)).Pin(At.Center);
        sign.AddIcon(icon, 76).Pin(At.Left, new(10, 4));
        var label = sign.AddLabel("Distance", "", Texts.Button with { Size = 38, Wraps = false }).Stretch(new(84, 0, 44, 8));
        return band.Object.Add(make(sign.Object.Add<Group>(), label));
    }

    static void AddMinimap(this Component parent, string name)
    {
        var picture = parent.AddChild<Picture>(name).Sized(696, 128);
        picture.AddImage("Frame", Art.Kit("map_frame")).Stretch(new(-4));
        // They come in from behind the frame's sides, and may stand out at its top.
        var marks = picture.AddChild<ClipArea>("Marks").Stretch(new(0, -70, 0, -70));
        var finish = marks.AddIcon("flag", 56).Pin(At.Center);
        finish.Rect.Pivot = new(0.2f, 0.4f);
        var fail = AddMark(marks, "Fail", "map_fail");
        var record = AddMark(marks, "Record", "map_record");
        var rover = AddMark(picture, "Rover", "map_pin");
        rover.Sized(48, 65).AddIcon("pilot", 31).Pin(At.Top, new(0, -11));
        picture.Object.Add(new RaceMinimap(picture, rover, finish.Rect, record, fail));

        // Its tip is on the spot.
        static Rect AddMark(Component parent, string mark, string art)
        {
            var rect = parent.AddImage(mark, Art.Kit(art)).Pin(At.Center).Rect;
            rect.Pivot = new(0.5f, 0.1f);
            return rect;
        }
    }

    static void AddRaceProgress(this Component parent, string name)
    {
        var row = parent.AddRow(name, 12, new(12, 6, 0, 0), At.Center).Sized(height: 46);
        var mission = row.AddLabel("Mission", "", Texts.Label.Quiet with { Wraps = false });
        var way = row.AddProgressBar("Way", BarColor.Orange).Sized(160, 32).Grow();
        var mileage = row.AddLabel("Mileage", "", Count).Sized(108);
        row.AddIcon("timer", 38);
        var time = row.AddLabel("Time", "", Count with { Align = At.Left }).Sized(104);
        row.Object.Add(new ProgressViewUI(mission, way, mileage, time));
    }
}
