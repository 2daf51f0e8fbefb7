using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>Shows the frame rate. It stays out of sight until it is switched on.</summary>
public sealed class FPSCounter : Component, IUpdate
{
    const float Smooth = 30, Playable = 10;

    float accum;
    int frames;
    float timeleft;

    public required Label TextField { get; init; }

    /// <summary>Seconds that each reading covers.</summary>
    public float UpdateInterval { get; init; } = 0.5f;

    public void Update()
    {
        if (App.Time.RealDelta == 0) return;
        timeleft -= App.Time.RealDelta;
        accum += 1 / App.Time.RealDelta;
        frames++;
        if (timeleft > 0) return;

        var fps = accum / frames;
        TextField.Text = fps.ToString("F2", CultureInfo.InvariantCulture);
        TextField.Color = fps switch
        {
            >= Smooth => ColorPresets.HexColor(0x00FF00),
            >= Playable => ColorPresets.HexColor(0xFFEB04),
            _ => ColorPresets.HexColor(0xFF0000),
        };
        accum = 0;
        frames = 0;
        timeleft = UpdateInterval;
    }

    protected override void OnStart()
    {
        timeleft = UpdateInterval;
        Enabled = false;
    }

    protected override void OnEnabled() => TextField.Enabled = true;

    protected override void OnDisabled() => TextField.Enabled = false;
}
