using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How a rover part is made. Its race, construction and replay forms and its icon are all built from this.</summary>
public sealed class PartBlueprint : Blueprint
{
    /// <summary>The body that every part has.</summary>
    public const string MainBody = "part";

    public PartKind Kind { get; init; }

    /// <summary>Size on the construction grid.</summary>
    public (int Width, int Height) Cells { get; init; }

    /// <summary>Parts with a lower order are drawn behind others.</summary>
    public int Order { get; init; }

    /// <summary>What a race needs buttons for when a rover has the part.</summary>
    public GUI_ROVER_CONTROLLERS Buttons { get; init; }

    /// <summary>Multiplies what the part adds to the strength of its links.</summary>
    public float DurabilityBonus { get; init; } = 1;

    /// <summary>Multiplies the damage that it does to obstacles.</summary>
    public float ObstacleDamage { get; init; } = 1;

    public AudioClipsEnum BreakingClip { get; init; } = AudioClipsEnum.PartBrokenExplosion;

    /// <summary>Heard when the part is cut off.</summary>
    public AudioClipsEnum DisconnectingClip { get; init; } = AudioClipsEnum.PartDisconnect;

    /// <summary>Whether a swamp pulls the part down while it stands, and carries it while it's fast.</summary>
    public bool UseSinkPhysics { get; init; }

    /// <summary>Newtons upwards in a swamp, when the part stands and when it's fast.</summary>
    public (float Down, float Up) SinkFactors { get; init; } = (-100, 100);

    /// <summary>How a wheel drives; other parts have no use for it.</summary>
    public DriveBlueprint Drive { get; } = new();

    public LightBlueprint[] Lights { get; init; } = [];

    /// <summary>Where flames, smoke and light come from.</summary>
    public Dictionary<string, Vector2> Points { get; } = [];

    public Dictionary<string, Curve> Curves { get; } = [];

    /// <summary>What the part turns about while a rover is built: a quarter turn leaves it on the grid.</summary>
    public Vector2 TurningPoint => (Cells.Width + Cells.Height) % 2 == 0
        ? Vector2.Zero
        : new(Cells.Width % 2 == 0 ? -0.5f : 0, Cells.Height % 2 == 0 ? -0.5f : 0);

    public IReadOnlyList<ConnectionPoint> ConnectionPoints => field ??=
    [
        .. from body in Bodies
           from side in body.Value.Connections
           from place in ConnectionPoint.PlacesAt(side, Cells)
           select new ConnectionPoint(body.Key, place),
    ];

    public Curve CurveOrEmpty(string name) => Curves.GetValueOrDefault(name) ?? new();

    internal override void Check()
    {
        base.Check();
        foreach (var roller in Drive.NonDrivenRollers) CheckBody("drive.nonDrivenRollers", roller);
        _ = ConnectionPoints;
    }
}
