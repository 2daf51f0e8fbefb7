using System.Numerics;
using R3;

namespace Dunetrekka.Game;

partial class RoverBlackBox
{
    /// <summary>Units of the world in a metre.</summary>
    public const float METRIC_COEFF = 1;

    const float KilometresAnHour = 3.6f;

    /// <summary>Seconds and metres between standing still and being stuck.</summary>
    const float StuckTimeBeforeStuckEvent = 2, StuckStartDistance = 0.5f, StuckFinishDistance = 1.5f, StuckFirstMileage = 10;

    Vector2? previousPosition;
    float lastNonStuckPosition;
    float stuckTimer;
    bool isRoverStuck;

    /// <summary>True when the rover got stuck; false when it moves on, and in every frame in which it can't be.</summary>
    public event Action<bool>? OnRoverStuck;

    public ReactiveProperty<Vector2> CockpitPosition { get; } = new();

    /// <summary>Degrees.</summary>
    public ReactiveProperty<float> Tilt { get; } = new();

    public ReactiveProperty<float> Altitude { get; } = new();

    public ReactiveProperty<float> RealMileage { get; } = new();

    /// <summary>The farthest that the rover got.</summary>
    public ReactiveProperty<float> MaxMileage { get; } = new();

    public Vector2 MaxPosition => new(MaxMileage.Value, CockpitPosition.Value.Y);

    /// <summary>Kilometres an hour over ground and air, smoothed; negative on the way back.</summary>
    public ReactiveProperty<float> RealSpeedGlobal { get; } = new();

    /// <summary>Kilometres an hour sideways alone, smoothed over a longer time; negative on the way back.</summary>
    public ReactiveProperty<float> RealSpeedHorizontal { get; } = new();

    /// <summary>How fast the wheels turn, as a share of what they can.</summary>
    public ReactiveProperty<float> RealRPM { get; } = new();

    /// <summary>How hard the wheels are driven, from −1 to 1, smoothed.</summary>
    public ReactiveProperty<float> RealAccelerate { get; } = new();

    void PublishTelemetry()
    {
        var position = BlackBoxRigidbody.Position / METRIC_COEFF;
        var seconds = App.Time.FixedStep;
        CockpitPosition.Value = BlackBoxRigidbody.Position;
        Tilt.Value = BlackBoxRigidbody.Rotation;
        Altitude.Value = position.Y;
        RealMileage.Value = MathF.Max(position.X, 0);
        MaxMileage.Value = MathF.Max(MaxMileage.Value, RealMileage.Value);

        var velocity = (position - (previousPosition ?? position)) / seconds * KilometresAnHour;
        previousPosition = position;
        var speed = velocity.X < 0 ? -velocity.Length() : velocity.Length();
        RealSpeedGlobal.Value = float.Lerp(RealSpeedGlobal.Value, speed, MathF.Min(seconds * 5, 1));
        RealSpeedHorizontal.Value = float.Lerp(RealSpeedHorizontal.Value, velocity.X, MathF.Min(seconds, 1));

        var count = 0;
        var isOnWheels = false;
        var accelerate = 0f;
        var rpm = 0f;
        foreach (var wheel in wheels)
        {
            if (wheel.Part.ElementState != ElementStates.Enabled) continue;
            count++;
            isOnWheels |= wheel.MainWheel.WheelComponent.HasCollision;
            accelerate += wheel.CurrentAcceleration;
            rpm += wheel.CurrentRPM;
        }
        RealAccelerate.Value = float.Lerp(RealAccelerate.Value, count == 0 ? 0 : accelerate / count, MathF.Min(seconds * 5, 1));
        RealRPM.Value = count == 0 ? 0 : rpm / count;
        WatchForHarm(isOnWheels);
    }

    void CheckStuck()
    {
        var way = MathF.Abs(RealMileage.Value - lastNonStuckPosition);
        if (isRoverStuck)
        {
            if (way > StuckFinishDistance) SetStuck(false);
        }
        else if (RealMileage.Value < StuckFirstMileage || GameModeManager.Instance.State != GameModeState.GAME_RUNING)
        {
            OnRoverStuck?.Invoke(false);
        }
        else if (way >= StuckStartDistance)
        {
            stuckTimer = 0;
            lastNonStuckPosition = RealMileage.Value;
        }
        else if ((stuckTimer += App.Time.Delta) > StuckTimeBeforeStuckEvent) SetStuck(true);
    }

    void SetStuck(bool isStuck)
    {
        isRoverStuck = isStuck;
        if (isStuck) BeStuck();
        stuckTimer = 0;
        if (!isStuck) lastNonStuckPosition = RealMileage.Value;
        OnRoverStuck?.Invoke(isStuck);
    }
}
