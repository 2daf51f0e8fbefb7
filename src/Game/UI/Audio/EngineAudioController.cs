using R3;
using static Dunetrekka.Game.EngineClipType;

namespace Dunetrekka.Game;

/// <summary>Hums with the rover that races: the wheels move the tone from low to high, the throttle from rolling to knocking.</summary>
public sealed class EngineAudioController(AudioClipsStorage clips) : Component, IUpdate
{
    public const float SmoothToTargetRpmTime = 0.2f, EngineShutDownTime = 1;

    /// <summary>Seconds in which a running engine falls to its idling tone once it is switched off.</summary>
    const float RunDownTime = 0.6f;

    const float FadeSeconds = 0.5f;

    readonly Dictionary<EngineClipType, Voice> layers =
        clips.Engine.ToDictionary(layer => layer.Key, layer => new Voice(layer.Value.GetClip(), AudioGroups.Engine) { Loop = true });
    IDisposable? rover;
    Routine? runDown;
    float targetRPM, rpm, rpmVelocity;
    float targetThrottle, throttlePercent, throttleVelocity;

    public Curve LowVolumePerRPM { get; } = Curve.Linear((0, 1), (1, 0.2f));
    public Curve HighVolumePerRPM { get; } = Curve.Linear((0, 0), (1, 1));
    public Curve LowAccelPitchPerRPM { get; } = Curve.Linear((0, 0.7f), (1, 1.5f));
    public Curve LowDeccelPitchPerRPM { get; } = Curve.Linear((0, 0.6f), (1, 1.4f));
    public Curve HighAccelPitchPerRPM { get; } = Curve.Linear((0, 0.7f), (1, 1.5f));
    public Curve HighDeccelPitchPerRPM { get; } = Curve.Linear((0, 0.6f), (1, 1.4f));

    public EngineStatus Status { get; private set; } = EngineStatus.TurnOff;

    public IReadOnlyDictionary<EngineClipType, Voice> Layers => layers;

    /// <summary>Takes the place of the rover, for tuning the sound by hand.</summary>
    public (float RPM, float Throttle)? TestBench { get; set; }

    public bool IsEngineMute
    {
        get;
        set
        {
            field = value;
            if (value) StopLayers();
            else if (Status == EngineStatus.TurnOn) StartLayers();
        }
    }

    /// <summary>Listens to the rover that races now.</summary>
    public void StartEngine()
    {
        rover?.Dispose();
        rover = IRacingRover.Current is not { } racing ? null : Disposable.Combine(
            racing.RealRPM.Subscribe(value => targetRPM = MathF.Abs(value)),
            racing.RealAccelerate.Subscribe(value => targetThrottle = MathF.Abs(value)));
        if (Status == EngineStatus.TurnOn) return;
        Status = EngineStatus.TurnOn;
        runDown?.Stop();
        if (!IsEngineMute) StartLayers();
    }

    public void StopEngine(bool smooth)
    {
        if (Status != EngineStatus.TurnOn) return;
        rover?.Dispose();
        targetRPM = targetThrottle = 0;
        if (smooth && !IsEngineMute)
        {
            runDown = StartRoutine(RunDown());
            return;
        }
        Status = EngineStatus.TurnOff;
        rpm = rpmVelocity = throttlePercent = throttleVelocity = 0;
        StopLayers();
    }

    public void Update()
    {
        if (IsEngineMute || Status == EngineStatus.TurnOff || rover is null && TestBench is null) return;
        if (TestBench is { } bench && Status == EngineStatus.TurnOn) (targetRPM, targetThrottle) = bench;
        var rpmTime = Status == EngineStatus.TurnOn ? SmoothToTargetRpmTime : RunDownTime;
        rpm = Math.Clamp(Smoothing.Damp(rpm, targetRPM, ref rpmVelocity, rpmTime, App.Time.Delta), float.Epsilon, 1);
        throttlePercent = Smoothing.Damp(throttlePercent, targetThrottle, ref throttleVelocity, SmoothToTargetRpmTime, App.Time.Delta);
        var (low, high) = (LowVolumePerRPM.At(rpm), HighVolumePerRPM.At(rpm));
        Tune(AccelerationLow, low * throttlePercent, LowAccelPitchPerRPM);
        Tune(AccelerationHigh, high * throttlePercent, HighAccelPitchPerRPM);
        Tune(DecelerationLow, low * (1 - throttlePercent), LowDeccelPitchPerRPM);
        Tune(DecelerationHigh, high * (1 - throttlePercent), HighDeccelPitchPerRPM);
    }

    protected override void OnDisabled() => StopEngine(smooth: false);

    void Tune(EngineClipType type, float volume, Curve pitch)
    {
        if (layers.TryGetValue(type, out var layer))
        {
            layer.Volume = volume * clips.Engine[type].Volume;
            layer.Pitch = pitch.At(rpm);
        }
    }

    IEnumerator<Wait> RunDown()
    {
        Status = EngineStatus.FadeTurnOff;
        yield return Wait.Seconds(EngineShutDownTime);
        Status = EngineStatus.TurnOff;
        StopLayers(FadeSeconds);
    }

    void StartLayers()
    {
        foreach (var layer in layers.Values)
        {
            layer.Volume = 0;
            layer.Time = AudioManager.Instance.Random.NextDouble() * layer.Sound.Length;
            layer.Play();
        }
    }

    void StopLayers(float fadeSeconds = 0)
    {
        foreach (var layer in layers.Values) layer.Stop(fadeSeconds);
    }
}

/// <summary>Whether the engine is heard.</summary>
public enum EngineStatus
{
    TurnOn = 0,

    /// <summary>The engine fades out.</summary>
    FadeTurnOff = 1,
    TurnOff = 2,
}
