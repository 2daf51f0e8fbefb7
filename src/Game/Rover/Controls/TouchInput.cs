namespace Dunetrekka.Game;

/// <summary>Where everybody finds the buttons that drive the rover.</summary>
public sealed class TouchInput : MBSingleton<TouchInput>
{
    public RoverControlButton? UiButtonThrottle { get; set; }
    public RoverControlButton? UiButtonBrake { get; set; }
    public RoverControlButton? UiButtonBoost { get; set; }
}
