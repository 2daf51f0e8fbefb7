using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Pedals, rocket button and speedometer; the keys work them too.</summary>
sealed class Dashboard : Component, IUpdate
{
    const float TopSpeed = 90;

    Pedal brake = null!;
    Pedal throttle = null!;
    BoostRing rocket = null!;
    Speedometer dial = null!;

    public ToyDriver Rover { get; set; } = null!;

    /// <summary>Lies below windows.</summary>
    public static Dashboard Make()
    {
        var canvas = App.Scenes.Active.AddCanvas("Dashboard");
        canvas.SortingOrder = -1;
        return canvas.Object.Add<Dashboard>();
    }

    public void Update()
    {
        Rover.Wanted = (IsPressed(throttle, Key.Right, Key.D) ? 1 : 0) - (IsPressed(brake, Key.Left, Key.A) ? 1 : 0);
        Rover.WantsRocket = IsPressed(rocket.Button, Key.Space, Key.Up);
        dial.Needle = Rover.Speed / TopSpeed;
        dial.Speed = ((int)Rover.Speed).ToString();
    }

    protected override void OnCreated()
    {
        brake = this.AddBrake("Brake").Pin(At.BottomLeft, new(28, 24));
        brake.AddKeycap("Key", "←").OnCorner();
        throttle = this.AddThrottle("Throttle").Pin(At.BottomRight, new(-28, 24));
        throttle.AddKeycap("Key", "→").Pin(At.TopLeft, new Vector2(-28, 10));
        rocket = this.AddBoostRing("Rocket", "boost").Pin(At.BottomRight, new(-60, 370));
        dial = this.AddSpeedometer("Speedometer").Pin(At.Bottom);
        dial.Charge = "100";
    }

    protected override void OnDisabled()
    {
        if (Rover.IsAlive()) (Rover.Wanted, Rover.WantsRocket) = (0, false);
    }

    static bool IsPressed(Control control, Key key, Key other) =>
        control.State.CurrentValue == ControlState.Pressed || App.Input.IsDown(key) || App.Input.IsDown(other);
}
