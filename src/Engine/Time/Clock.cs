namespace Dunetrekka.Engine;

/// <summary>The three times of a run: game time, which the scale slows and stops, real time, and UTC.</summary>
public sealed class Clock
{
    public const int FramesPerSecond = 60;
    public const float DefaultFixedStep = 0.02f;
    const float LongestFrame = 0.1f, LongestSmoothFrame = 0.05f;

    float scale = 1;
    double stepsDue;

    internal Clock(DateTime utcNow)
    {
        UtcNow = utcNow;
        Game = new FrameTimeProvider(() => Now, this);
        Real = new FrameTimeProvider(() => RealNow, this);
    }

    /// <summary>Speed of game time: 1 is normal, 0 stands still. The fixed step follows, so that the world takes fifty steps a real second.</summary>
    public float Scale
    {
        get => scale;
        set
        {
            scale = value;
            if (value > 0) FixedStep = DefaultFixedStep * value;
        }
    }

    /// <summary>Game seconds between two physics steps.</summary>
    public float FixedStep { get; set; } = DefaultFixedStep;

    public int Frame { get; private set; }

    /// <summary>Game seconds since the start of the run.</summary>
    public double Now { get; private set; }

    /// <summary>Real seconds since the start of the run.</summary>
    public double RealNow { get; private set; }

    /// <summary>Like <see cref="RealNow"/>, but it hardly moves while the picture stands still: what the player has had to look and react.</summary>
    internal double SmoothNow { get; private set; }

    /// <summary>The device's UTC, as of this frame.</summary>
    public DateTime UtcNow { get; private set; }

    /// <summary>Game seconds of this frame.</summary>
    public float Delta { get; private set; }

    /// <summary>Real seconds of this frame.</summary>
    public float RealDelta { get; private set; }

    /// <summary>Game time for timers and streams; their callbacks run inside the frame.</summary>
    public FrameTimeProvider Game { get; }

    /// <summary>Real time for timers, time-outs and whatever must go on while the game is paused.</summary>
    public FrameTimeProvider Real { get; }

    /// <summary>How far the frame lies between the last two physics steps, for drawing.</summary>
    public float StepFraction => (float)stepsDue;

    internal void Advance(float realSeconds, DateTime utcNow)
    {
        Frame++;
        UtcNow = utcNow;
        RealDelta = Math.Clamp(realSeconds, 0, LongestFrame);
        Delta = RealDelta * Scale;
        RealNow += RealDelta;
        SmoothNow += Math.Min(RealDelta, LongestSmoothFrame);
        Now += Delta;
        if (FixedStep > 0) stepsDue += Delta / (double)FixedStep;
    }

    internal bool TakeStep()
    {
        const double Tolerance = 1e-4;
        if (stepsDue < 1 - Tolerance) return false;
        stepsDue = Math.Max(0, stepsDue - 1);
        return true;
    }
}
