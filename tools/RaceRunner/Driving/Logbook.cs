namespace Dunetrekka.RaceRunner;

/// <summary>Writes down how the rover that was just built fares.</summary>
sealed class Logbook
{
    readonly List<string> news = [];
    readonly RoverBlackBox rover = RoverBlackBox.Instance!;
    bool isPilotDown;

    public Logbook()
    {
        foreach (var part in Parts)
        {
            var isInAcid = false;
            (string Name, double Time) touched = ("", 0);
            part.PartWasAcidEnter += _ => isInAcid = true;
            part.PartWasAcidExit += _ => isInAcid = false;
            part.CollisionEntered += contact => touched = (NameOf(contact.OtherObject), App.Time.Now);
            part.Damaged += (_, amount) => Note(part, "", amount, touched.Time == App.Time.Now ? touched.Name : isInAcid ? "acid" : "");
            part.PartWasBroken += _ => Note(part, "BROKEN");
            part.PartWasDisabled += _ => Note(part, "LOST");
        }
        foreach (var limb in rover.PilotController.GetBodyPartColliders.Select(collider => collider.Object).Distinct())
            limb.Get<PilotCollisionHelper>()!.CollisionAction += NotePilot;
        Write(0);
    }

    /// <summary>All parts of the start.</summary>
    public IReadOnlyList<RoverPhysicsElement> Parts { get; } = [.. RoverBuilder.Instance.RoverPhysicsModel];

    public List<RaceRow> Rows { get; } = [];

    public List<Mishap> Mishaps { get; } = [];

    public bool IsDue(float time, float every) => time >= Rows[^1].Time + every - HeadlessHost.FrameTime / 2;

    public void Write(float time)
    {
        Rows.Add(new(time, rover.BlackBoxRigidbody.Position, rover.RealSpeedGlobal.Value, Angle.Between(0, rover.Tilt.Value),
            rover.RealEnergy.Value, rover.RealAccelerate.Value, rover.RealRPM.Value,
            Parts.Count(part => part.ElementState == ElementStates.Enabled), string.Join(", ", news)));
        news.Clear();
    }

    static string NameOf(SceneObject other) => other.GetAbove<BaseObst>() switch
    {
        PushableObst pushable => pushable.Body.Material!.Name.ToLowerInvariant(),
        PumpkinTrackObstacle => "pumpkin",
        RoverTrackObstacle => "wall",
        _ => other.IsUnderside() ? "ceiling" : other.Name.ToLowerInvariant(),
    };

    void Note(RoverPhysicsElement part, string what, int damage = 0, string by = "")
    {
        news.Add($"{part.Object.Name} {(damage > 0 ? $"-{damage}" : what)}");
        if (damage == 0 || RoverPartsManager.IsPackage(part.PartDataItem)) Add(RoverDrawing.WordOf(part.PartDataItem.ID), what, damage, by);
    }

    void NotePilot(Contact contact)
    {
        if (isPilotDown || rover.PilotController.PilotIgnoreCollisions) return;
        isPilotDown = true;
        Add("pilot", "hit", 0, NameOf(contact.OtherObject));
    }

    void Add(string to, string what, int damage, string by)
    {
        var mishap = new Mishap(to, what, damage, by, rover.CockpitPosition.Value.X);
        var begun = Mishaps.FindLastIndex(mishap.Continues);
        if (begun < 0) Mishaps.Add(mishap);
        else Mishaps[begun] = Mishaps[begun] with { Damage = Mishaps[begun].Damage + damage };
    }
}
