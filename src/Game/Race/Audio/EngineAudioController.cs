/*
 * Loops one engine sound whose volume and pitch follow the rover's throttle and wheel speed.
 * Starting resets both values, each update eases them towards the rover's, and stopping or
 * disabling ends the sound.
 */
namespace Dunetrekka.Game;

/// <summary>Hums with the wheels of the rover that races.</summary>
public sealed class EngineAudioController : Component, IUpdate
{
    const float SmoothingRate = 8, FadeSeconds = 0.8f, IdleVolume = 0.12f, IdlePitch = 0.35f;

    readonly Voice engine = new(App.Audio.Sound("engine"), nameof(AudioClipTypes.Sfx)) { Loop = true };
    bool isOn;
    float throttle, rpm;

    public void StartEngine()
    {
        if (isOn) return;
        (isOn, throttle, rpm) = (true, 0, 0);
        // Tuned before playing, so the sound starts at idle rather than at the levels of the last
        // run.
        Tune();
        engine.Play();
    }

    public void StopEngine(bool smooth)
    {
        if (!isOn) return;
        isOn = false;
        engine.Stop(smooth ? FadeSeconds : 0);
    }

    public void Update()
    {
        if (!isOn || RoverBlackBox.Instance is not { } rover) return;
        // Capped at 1, which a frame of 0.125 seconds reaches, so that a long one can't overshoot
        // the target.
        var step = Math.Min(App.Time.Delta * SmoothingRate, 1);
        throttle = float.Lerp(throttle, MathF.Abs(rover.RealAccelerate.Value), step);
        rpm = float.Lerp(rpm, Math.Min(MathF.Abs(rover.RealRPM.Value), 1), step);
        Tune();
    }

    protected override void OnDisabled() => StopEngine(smooth: false);

    /// <summary>
    /// With throttle and rpm both at 1, volume is 0.47 and pitch 1.8.
    /// </summary>
    void Tune() => (engine.Volume, engine.Pitch) = (IdleVolume + throttle * 0.2f + rpm * 0.15f, IdlePitch + throttle * 0.15f + rpm * 1.3f);
}
