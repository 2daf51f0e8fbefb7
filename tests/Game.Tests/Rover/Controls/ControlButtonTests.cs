using System.Numerics;

namespace Dunetrekka.Game.Tests.Rover.Controls;

public sealed class ControlButtonTests : IDisposable
{
    readonly TestRun run = new();
    readonly List<string> heard = [];
    readonly RoverControlButton pedal;

    public ControlButtonTests()
    {
        pedal = App.Scenes.Active.AddCanvas("Canvas").AddThrottle("Throttle");
        pedal.OnDownDelegate += _ => heard.Add($"down {pedal.IsPressed}");
        pedal.OnUpDelegate += _ => heard.Add($"up {pedal.IsPressed}");
        run.Host.Step();
    }

    Vector2 Squash => pedal.Object.Find("Body")!.LocalScale;

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_tap_within_one_frame_is_heard()
    {
        App.Input.SetKey(Key.D, true);
        App.Input.SetKey(Key.D, false);
        run.Host.Step();
        Assert.Equal(["down True", "up False"], heard);
    }

    [Fact]
    public void Key_and_mouse_hold_it_together_until_the_last_lets_go_wherever_it_is()
    {
        App.Time.Scale = 0;
        App.Input.SetPointer(Pointer.LeftButton, pedal.Object.Rect!.WorldCenter, true);
        run.Host.Press(Key.Right, frames: 20);
        App.Input.SetPointer(Pointer.LeftButton, Vector2.One, true);
        run.Host.Step(20);
        Assert.Equal((true, new Vector2(1, 0.8f)), (pedal.IsPressed, Squash));

        App.Input.SetKey(Key.D, true);
        run.Host.Step();
        App.Input.ReleaseAll();
        run.Host.Step(20);
        Assert.Equal(["down True", "down True", "down True", "up False"], heard);
        Assert.Equal(Vector2.One, Squash);
    }

    [Fact]
    public void Hiding_releases_it_and_a_key_that_stayed_down_is_no_new_press()
    {
        App.Input.SetKey(Key.Right, true);
        run.Host.Step(5);
        pedal.Object.Active = false;
        run.Host.Step(5);
        Assert.Equal((false, Vector2.One), (pedal.IsPressed, Squash));

        pedal.Object.Active = true;
        run.Host.Step();
        Assert.True(pedal.IsPressed);
        Assert.Equal(["down True"], heard);
    }
}
