namespace Dunetrekka.RaceRunner;

/// <summary>Writes down how the rover that was just built fares.</summary>
sealed class Logbook
{
    readonly List<string> news = [];
    readonly RoverBlackBox rover = RoverBlackBox.Instance!;

    public Logbook()
    {
        foreach (var part in Parts)
        {
            part.Damaged += (_, amount) => Note(part, $"-{amount}", isMishap: RoverPartsManager.IsPackage(part.PartDataItem));
            part.PartWasBroken += _ => Note(part, "BROKEN", isMishap: true);
            part.PartWasDisabled += _ => Note(part, "LOST", isMishap: true);
        }
        Write(0);
    }

    /// <summary>All parts of the start.</summary>
    public IReadOnlyList<RoverPhysicsElement> Parts { get; } = [.. RoverBuilder.Instance.RoverPhysicsModel];

    public List<RaceRow> Rows { get; } = [];

    /// <summary>Damage to the cargo and lost parts, each with its place.</summary>
    public List<string> Mishaps { get; } = [];

    public bool IsDue(float time, float every) => time >= Rows[^1].Time + every - HeadlessHost.FrameTime / 2;

    public void Write(float time)
    {
        Rows.Add(new(time, rover.BlackBoxRigidbody.Position, rover.RealSpeedGlobal.Value, Angle.Between(0, rover.Tilt.Value),
            rover.RealEnergy.Value, rover.RealAccelerate.Value, rover.RealRPM.Value,
            Parts.Count(part => part.ElementState == ElementStates.Enabled), string.Join(", ", news)));
        news.Clear();
    }

    void Note(RoverPhysicsElement part, string what, bool isMishap)
    {
        news.Add($"{part.Object.Name} {what}");
        if (isMishap) Mishaps.Add($"{RoverDrawing.WordOf(part.PartDataItem.ID)} {what} at {rover.CockpitPosition.Value.X:0}");
    }
}
