namespace Dunetrekka.Game;

/// <summary>How a wheel drives and springs, besides its curves and joints.</summary>
public sealed class DriveBlueprint
{
    /// <summary>Whether the wheel takes nothing from the configuration, so that its torque curve counts as it stands.</summary>
    public bool DisableExternalPropertes { get; init; }

    /// <summary>Energy a second, where the configuration isn't asked.</summary>
    public float Consumption { get; init; }

    /// <summary>Newton metres at the ends of the curve of a wheel that names none. At 0 a wheel doesn't brake.</summary>
    public float MaxWheelMotorTorque { get; init; } = 1000;

    /// <summary>Turns a minute at which the torque curve of a wheel that names none ends.</summary>
    public (float Back, float Forward) MaxWheelMotorSpeeds { get; init; } = (-22.222f, 44.444f);

    /// <summary>Newton metres against a wheel that turns the wrong way.</summary>
    public float BreakingMotorTorque { get; init; } = 400;

    /// <summary>Whether the spring grows harder as it is pressed, and hurts at its end.</summary>
    public bool UseSpring { get; init; } = true;

    /// <summary>Degrees from the wheel to what it carries.</summary>
    public float Angle { get; init; } = 90;

    /// <summary>The more, the faster a wheel may spin on a pressed spring without harm.</summary>
    public float AnglAndCentrDifference { get; init; } = 5;

    /// <summary>Degrees beyond its limits at which an arm is pressed as far as it goes.</summary>
    public float MaxAngleAllowable { get; init; } = 5;

    /// <summary>Whether a worn wheel wobbles.</summary>
    public bool UseJointDamage { get; init; } = true;

    /// <summary>Whether all rollers of a caterpillar turn alike.</summary>
    public bool SyncWheelsRotationSpeed { get; init; } = true;

    /// <summary>Bodies of a caterpillar that only its belt turns.</summary>
    public string[] NonDrivenRollers { get; init; } = [];
}
