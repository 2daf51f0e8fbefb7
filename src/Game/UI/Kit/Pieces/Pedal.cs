namespace Dunetrekka.Game;

/// <summary>Is held down to drive or to brake; <see cref="Control.State"/> tells when.</summary>
public sealed class Pedal(Image body) : Control
{
    const float PressedHeight = 0.92f, Seconds = 0.08f;

    protected override void Show(ControlState state, bool atOnce) =>
        body.Object.TweenScaleY(state == ControlState.Pressed ? PressedHeight : 1, atOnce ? 0 : Seconds).InRealTime();
}
