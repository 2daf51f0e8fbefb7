using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How the rover comes to rest behind the finish, within what can be seen there.</summary>
partial class RoverBlackBox
{
    /// <summary>Metres in which the wheels stop a rover that isn't too fast for them.</summary>
    const float BrakingDistance = 12;

    /// <summary>Metres in which it stands at the latest, whatever it rolls, floats or slides on.</summary>
    const float LongestRollOut = 20;

    /// <summary>Metres a second that it loses in a second when its wheels can't stop it in time.</summary>
    const float GentlestStop = 6, HardestStop = 37;

    float wayLeft, stopping;

    public RoverAutopilotMode CurrentAutopilotMode { get; private set; }

    /// <summary>From then on nothing drives the rover, not even once it stands and the autopilot has let go.</summary>
    public bool HasFinished { get; private set; }

    /// <summary>Lets the rover roll to a stop behind the finish by itself, or stops it for good.</summary>
    public void SetAutopilotMode(RoverAutopilotMode mode)
    {
        if (mode == CurrentAutopilotMode) return;
        if (mode == RoverAutopilotMode.OnFinishBraking) StartRollOut();
        else if (mode == RoverAutopilotMode.None) ResetPhysics();
        else throw new ArgumentOutOfRangeException(nameof(mode), mode, null);
        CurrentAutopilotMode = mode;
    }

    void StartRollOut()
    {
        HasFinished = true;
        foreach (var wheel in wheels) wheel.StartAutoBraking(BrakingDistance);
        var speed = BlackBoxRigidbody.Velocity.X;
        wayLeft = MathF.Max(LongestRollOut, speed * speed / (2 * HardestStop));
        stopping = MathF.Max(speed * speed / (2 * wayLeft), GentlestStop);
    }

    void RollOut()
    {
        const float Standing = 0.05f;
        var velocity = BlackBoxRigidbody.Velocity;
        if (velocity.Length() < Standing)
        {
            SetAutopilotMode(RoverAutopilotMode.None);
            return;
        }
        var speed = MathF.Abs(velocity.X);
        wayLeft = MathF.Max(wayLeft - speed * App.Time.FixedStep, 0);
        var excess = MathF.Min(speed - MathF.Sqrt(2 * stopping * wayLeft), stopping * App.Time.FixedStep);
        if (excess <= 0) return;
        // All bodies lose the same, so that nothing turns over. What falls goes on falling.
        var loss = velocity with { Y = MathF.Max(velocity.Y, 0) } * (excess / speed);
        foreach (var body in Bodies) body.Velocity -= loss;
    }

    void ResetPhysics()
    {
        foreach (var body in Bodies)
        {
            body.Velocity = default;
            body.AngularVelocity = 0;
        }
    }
}

public enum RoverAutopilotMode
{
    /// <summary>The player drives.</summary>
    None = 0,

    OnFinishBraking = 1,
}
