namespace Dunetrekka.Game;

public static partial class Kit
{
    public static Speedometer AddSpeedometer(this Component parent, string name)
    {
        const int CellCount = 14;
        var face = parent.AddImage(name, Art.Kit("speedometer")).Sized(500, 254);
        var cells = new Image[CellCount];
        for (var i = 0; i < CellCount; i++)
            cells[i] = face.AddImage("Cell", Art.Kit($"speedometer_battery#cell{i + 1}")).Stretch();

        var needle = face.AddImage("Needle", Art.Kit("needle")).Rect;
        needle.Set(At.BottomLeft, At.BottomLeft, new(12f / 180, 0.5f), new(250, 8), needle.Size);
        face.AddImage("Plate", Art.Kit("speedometer#plate")).Stretch();

        var speed = face.AddLabel("Speed", "0", Texts.Number with { Size = 66 }).Pin(At.BottomLeft, new(166, 4), new(120, 70));
        face.AddLabel("Unit", "km/h", Texts.Label.Quiet).Pin(At.BottomLeft, new(270, 8), new(64, 40));
        face.AddIcon("capacity", 40).Pin(At.BottomLeft, new(342, 6));
        var charge = face.AddLabel("Charge", "0", Texts.Count with { Size = 28, Align = At.Left })
            .Pin(At.BottomLeft, new(377, 4), new(54, 40));
        return face.Object.Add(new Speedometer(needle, speed, cells, charge) { Needle = 0, Battery = 1 });
    }

    public static Pedal AddThrottle(this Component parent, string name) => AddPedal(parent, name, "pedal_throttle");

    public static Pedal AddBrake(this Component parent, string name) => AddPedal(parent, name, "pedal_brake");

    public static BoostRing AddBoostRing(this Component parent, string name, string icon, ButtonColor color = ButtonColor.Secondary)
    {
        var ring = parent.AddImage(name, Art.Kit("boost_ring")).Sized(160, 160);
        var charge = ring.AddImage("Charge", Art.Kit("boost_charge"));
        charge.FillFrom = FillFrom.Clock;
        ring.CatchesPointer = charge.CatchesPointer = false;
        var button = ring.AddRoundButton("Button", icon, color, 120).Pin(At.Center);
        return ring.Object.Add(new BoostRing(button, charge));
    }

    /// <summary>Sits at the right edge of the screen and tells how far the finish is.</summary>
    public static Sign AddFinishPointer(this Component parent, string name, string distance)
    {
        var pointer = parent.AddImage(name, Art.Kit("finish_pointer")).Sized(240, 112);
        pointer.AddIcon("flag", 76).Pin(At.Left, new(10, 4));
        var label = pointer.AddLabel("Distance", distance, Texts.Button with { Size = 38, Wraps = false }).Stretch(new(84, 0, 44, 8));
        return pointer.Object.Add(new Sign(label));
    }

    /// <summary>Marks a spot with its tip.</summary>
    public static Image AddMapPin(this Component parent, string name, Sprite portrait)
    {
        var pin = parent.AddImage(name, Art.Kit("map_pin")).Sized(60, 78);
        pin.AddImage("Portrait", portrait).Pin(At.Top, new(0, -9), new(38, 38)).PreservesAspect = true;
        return pin;
    }

    static Pedal AddPedal(Component parent, string name, string art)
    {
        var picture = Art.Kit(art);
        var root = parent.AddRect(name).Sized(picture.Size.X, picture.Size.Y);
        var body = root.AddImage("Body", picture).Pin(At.Bottom);
        return root.Object.Add(new Pedal(body));
    }
}
