namespace Dunetrekka.Engine;

/// <summary>
/// What a particle effect looks like. Lengths are metres in the world and canvas units in the interface, and grow with the
/// object's scale. Everything may be changed while the effect runs.
/// </summary>
public sealed record ParticleSettings
{
    /// <summary>Each particle shows one of these.</summary>
    public required Sprite[] Sprites { get; set; }

    /// <summary>Drawn below all the particles at the place of each, so that together they get one outline.</summary>
    public Sprite? Backing { get; set; }

    /// <summary>Adds light instead of covering what lies below.</summary>
    public bool Additive { get; set; }

    public string SortingLayer { get; set; } = SortingLayers.Default;

    public int SortingOrder { get; set; }

    /// <summary>Particles a second while the system plays.</summary>
    public float Rate { get; set; }

    public float RateMultiplier { get; set; } = 1;

    public Burst[] Bursts { get; set; } = [];

    /// <summary>Seconds after which the system stops by itself.</summary>
    public float Duration { get; set; } = float.PositiveInfinity;

    /// <summary>How many particles may live at a time; no more appear beyond that.</summary>
    public int MaxCount { get; set; } = 200;

    public EmitterShape Shape { get; set; } = EmitterShape.Point;

    /// <summary>In seconds.</summary>
    public FloatRange Lifetime { get; set; } = 1;

    public FloatRange Speed { get; set; }

    /// <summary>Length of the picture's longer side.</summary>
    public FloatRange Size { get; set; } = 1;

    public FloatRange Rotation { get; set; }

    /// <summary>Degrees a second.</summary>
    public FloatRange Spin { get; set; }

    /// <summary>Turns a second about the picture's upright middle, like falling paper that shows its edge.</summary>
    public FloatRange Flutter { get; set; }

    /// <summary>Each particle starts with a colour from anywhere on it.</summary>
    public Gradient? StartColor { get; set; }

    /// <summary>Share of the emitter's own speed that particles take along.</summary>
    public float InheritedVelocity { get; set; }

    /// <summary>Downward acceleration.</summary>
    public float Gravity { get; set; }

    /// <summary>Share of the speed lost a second.</summary>
    public float Drag { get; set; }

    /// <summary>Speed at which a smooth disorder pushes particles about.</summary>
    public float Noise { get; set; }

    /// <summary>Width of the eddies in the disorder that <see cref="Noise"/> makes.</summary>
    public float NoiseScale { get; set; } = 1;

    public Curve? SizeOverLife { get; set; }

    /// <summary>Multiplied with the start colour; its alpha fades the particle.</summary>
    public Gradient? ColorOverLife { get; set; }

    public Curve? SpeedOverLife { get; set; }

    public float SpeedMultiplier { get; set; } = 1;

    /// <summary>Particles point the way they fly.</summary>
    public bool FacesAhead { get; set; }

    /// <summary>Particles stay with the object when it moves, instead of staying behind.</summary>
    public bool MovesWithObject { get; set; }

    public float SimulationSpeed { get; set; } = 1;

    /// <summary>Runs on while the game is paused.</summary>
    public bool InRealTime { get; set; }
}

/// <summary>Particles that come at once, some seconds after the system began to play.</summary>
public readonly record struct Burst(int Count, float After = 0);
