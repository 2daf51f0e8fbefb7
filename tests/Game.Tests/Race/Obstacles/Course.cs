using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Race;

/// <summary>A rover before a few stretches, which begin at <see cref="Start"/>.</summary>
sealed class Course : IDisposable
{
    public const float Start = TrackPlan.LevelStart + RunUp;

    const float RunUp = 46, RunOut = 40;

    readonly TestRun run = new();
    readonly TestDrive drive;

    /// <param name="design">The first rover when left out.</param>
    public Course(string stretches, Func<List<RoverDataModelElement>>? design = null, string mission = "l1_m1", int level = 0)
    {
        Workshop.Visit(mission, level);
        GameManager.Instance.MainCamera = run.Create("Camera").Add<Camera>();
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        AudioManager.Instance.Played += Heard.Add;
        var file = TrackFormatTests.FileOf(
            $$"""{ "kind": "level", "length": {{RunUp}} }, {{stretches}}, { "kind": "level", "length": {{RunOut}} }""");
        var line = new TrackLine(new(TrackPlan.LevelStart, 0));
        foreach (var stretch in file.Stretches) stretch.Shape(line);
        End = line.End.X - RunOut;
        TrackController.Instance.InitTrack(TrackPlan.ForMission(file, Planet.Load("terra"), line.End.X + 10).Template);
        drive = run.Create("Drive").Add(new TestDrive(design?.Invoke() ?? RoverDesigns.Load("first"), float.MaxValue, start: -5));
    }

    /// <summary>Where the last stretch ends.</summary>
    public float End { get; }

    public HeadlessHost Host => run.Host;

    public List<AudioClipsEnum> Heard { get; } = [];

    public RoverBlackBox Rover => drive.Rover;

    public RaceEndReason? Result => drive.End;

    public float Place => Rover.BlackBoxRigidbody.Position.X;

    /// <summary>What all parts have lost.</summary>
    public int Damage => RoverBuilder.Instance.RoverPhysicsModel.Sum(part => part.MaxHealth - part.Health.CurrentValue);

    public List<T> All<T>() where T : class => TrackController.Instance.Object.GetAllBelow<T>(includeInactive: true);

    /// <summary>Holds a speed in metres a second until something holds or the race ends; by default until it is well past the stretches.</summary>
    public bool Drive(float speed, Func<bool>? until = null, float seconds = 40)
    {
        until ??= () => Place > End + 8;
        Host.StepUntil(() =>
        {
            App.Input.SetKey(Key.Right, Rover.BlackBoxRigidbody.Velocity.X < speed);
            App.Input.SetKey(Key.Left, Rover.BlackBoxRigidbody.Velocity.X > speed + 0.7f);
            return until() || Result is not null;
        }, seconds);
        App.Input.SetKey(Key.Right, false);
        App.Input.SetKey(Key.Left, false);
        return until();
    }

    /// <summary>Begins a second race, and drives until what stands in the first metres of the stretches is awake.</summary>
    public void RaceAgain()
    {
        drive.Restart();
        Heard.Clear();
        Host.StepSeconds(0.5);
        Assert.True(Drive(8, () => Place > Start - 25));
    }

    public void Dispose() => run.Dispose();
}
