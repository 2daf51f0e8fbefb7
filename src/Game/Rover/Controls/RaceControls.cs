namespace Dunetrekka.Game;

/// <summary>The buttons that drive, each with the cap of its key.</summary>
public static class RaceControls
{
    const float RingSize = 160, FaceSize = 120, IconSize = 72;

    public static RoverControlButton AddThrottle(this Component parent, string name) =>
        AddPedal(parent, name, "pedal_throttle", RaceKeys.Throttle, body => body.AddKeycap("Key", "→").Pin(At.TopLeft, new(-28, 10)));

    public static RoverControlButton AddBrake(this Component parent, string name) =>
        AddPedal(parent, name, "pedal_brake", RaceKeys.Brake, body => body.AddKeycap("Key", "←").OnCorner());

    public static RoverControlButton AddBoostButton(this Component parent, string name)
    {
        var root = parent.AddRect(name).Sized(RingSize, RingSize);
        root.Object.Add<NonDrawingGraphicUI>();
        var ring = root.AddImage("Ring", Art.Kit("boost_ring"));
        ring.AddImage("Charge", Art.Kit("boost_charge"));
        AddFace(ring, "Face", ButtonColor.Secondary);
        ring.AddIcon("boost", IconSize).Pin(At.Center, new(0, 5));
        return root.Object.Add(new RoverControlButton(ring, [.. RaceKeys.Boost]) { OnPressedScale = new(0.85f) })
            .WithKeycap(TextPresets.GetLocalization(InGameText.KEY_SPACE));
    }

    public static RoverControlBoostButton AddNitroButton(this Component parent, string name)
    {
        var button = parent.AddPushButton<RoverControlBoostButton>(name, Art.Kit("boost_ring"), "round_focus", new(0, 0, 0, 10));
        button.FilledImage = button.Body.AddImage("Charge", Art.Kit("boost_charge")).IgnoringLayout().Pin(At.Center);
        button.FilledImage.FillFrom = FillFrom.Clock;
        button.MainGraphic = AddFace(button.Body, "Ready", ButtonColor.Neutral);
        button.OtherGraphic = AddFace(button.Body, "Running", ButtonColor.Primary);
        button.SwitchButtonToMain(false);
        return button.WithIcon("nitro", IconSize).Sized(RingSize, RingSize).WithKeycap(App.Device.PrintedOn(RaceKeys.Nitro));
    }

    /// <summary>Stands the cap of a key on top of a round button.</summary>
    public static T WithKeycap<T>(this T button, string key) where T : Component
    {
        button.AddKeycap("Key", key).IgnoringLayout().Pin(At.Top, new(0, 48));
        return button;
    }

    static Image AddFace(Component ring, string name, ButtonColor color) =>
        ring.AddPicture(name, Art.Kit("round", color), FaceSize).IgnoringLayout().Pin(At.Center);

    static RoverControlButton AddPedal(Component parent, string name, string art, ReadOnlySpan<Key> keys, Action<Image> addKeycap)
    {
        var picture = Art.Kit(art);
        var root = parent.AddRect(name).Sized(picture.Size.X, picture.Size.Y);
        root.Object.Add<NonDrawingGraphicUI>();
        var body = root.AddImage("Body", picture).Pin(At.Bottom);
        addKeycap(body);
        return root.Object.Add(new RoverControlButton(body, [.. keys]));
    }
}
