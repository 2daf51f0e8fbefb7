namespace Dunetrekka.Game;

/// <summary>
/// The needle for the wheels, the arc for the throttle and the number for the rover's speed. Angle and fill are those of a
/// full dial; this one, a half circle, shows them as shares of its own sweep.
/// </summary>
public sealed class SpeedometerUI(Rect arrow, Rect arrowShadow, Image accelerationIndicator, Label number) : Component
{
    public const int MIN_ARROW_DEGREE = 59, MAX_ARROW_DEGREE = -241;
    public const float MIN_INDICATOR_FILLING = 0.15f, MAX_INDICATOR_FILLING = 0.85f;

    /// <summary>Degrees of the drawing.</summary>
    public const float AngleAtRest = 166, Sweep = 152;

    const float FullScale = 1500, LargestStep = 5;

    public float ArrowDegree { get; private set; }

    public float IndicatorFilling { get; private set; }

    /// <summary>Metres a minute at the wheels' rims. Each setting moves the needle one step towards it.</summary>
    public float Speed
    {
        set
        {
            var target = float.Lerp(MIN_ARROW_DEGREE, MAX_ARROW_DEGREE, MathF.Min(MathF.Abs(value) / FullScale, 1));
            ArrowDegree = Math.Clamp(target, ArrowDegree - LargestStep, ArrowDegree + LargestStep);
            var share = (ArrowDegree - MIN_ARROW_DEGREE) / (MAX_ARROW_DEGREE - MIN_ARROW_DEGREE);
            arrow.Object.LocalRotation = arrowShadow.Object.LocalRotation = AngleAtRest - Sweep * share;
        }
    }

    /// <summary>From −1 to 1.</summary>
    public float Acceleration
    {
        set
        {
            var share = MathF.Min(MathF.Abs(value), 1);
            IndicatorFilling = float.Lerp(MIN_INDICATOR_FILLING, MAX_INDICATOR_FILLING, share);
            accelerationIndicator.FillAmount = share * Sweep / 360;
        }
    }

    public int KilometresAnHour
    {
        get;
        set
        {
            if (field != value) number.Text = (field = value).ToString();
        }
    }

    /// <summary>The median rim speed of the wheels that turn forwards, in metres a minute; the upper one of two in the middle.</summary>
    public static float WheelSpeedOf(RoverBlackBox rover)
    {
        Span<float> speeds = stackalloc float[rover.Wheels.Count];
        var count = 0;
        for (var i = 0; i < rover.Wheels.Count; i++)
            if (rover.Wheels[i] is { Part.ElementState: ElementStates.Enabled, MainWheel.WheelComponent: { RealRPM: > 0 } wheel })
                speeds[count++] = MathF.Tau * wheel.WheelCollider.Radius * wheel.RealRPM;
        speeds[..count].Sort();
        return count == 0 ? 0 : speeds[count / 2];
    }

    /// <summary>Shows how the rover goes in this frame.</summary>
    public void Show(RoverBlackBox rover)
    {
        Speed = WheelSpeedOf(rover);
        Acceleration = rover.RealAccelerate.Value;
        KilometresAnHour = (int)MathF.Abs(rover.RealSpeedGlobal.Value);
    }
}
