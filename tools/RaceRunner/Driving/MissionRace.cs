using Dunetrekka.LocalCloud;

namespace Dunetrekka.RaceRunner;

/// <summary>A race on a real track, with everything that lies there. It goes round the race mode, and refuels by itself.</summary>
public sealed class MissionRace : Component, IUpdate
{
    /// <summary>Seconds without getting on until a player gives up, and for the whole race.</summary>
    const float Patience = 10, Longest = 500;

    readonly TestDrive drive;
    readonly MissionDriver driver;
    readonly Logbook logbook = new();
    readonly int fullHealth;
    float time, farthest, since;
    int cellsTaken;

    MissionRace(TestDrive drive, MissionDriver driver)
    {
        this.drive = drive;
        this.driver = driver;
        fullHealth = drive.Rover.Packages.Sum(package => package.MaxHealth);
    }

    /// <summary>Lets a row be written every so many seconds.</summary>
    public float RowEvery { get; set; } = 0.5f;

    public IReadOnlyList<RaceRow> Rows => logbook.Rows;

    /// <summary>Once the race has ended, or was given up.</summary>
    public MissionResult? Result { get; private set; }

    RoverBlackBox Rover => drive.Rover;

    static TrackObjectsController Track => TrackController.Instance.TrackObjectsController!;

    /// <summary>Puts a track up, and a rover at the start.</summary>
    public static MissionRace Start(Attempt attempt)
    {
        Workshop.Visit(attempt.Mission, attempt.Level, levels: attempt.Levels);
        GameManager.Instance.MainCamera = App.Scenes.Active.Create("Camera").Add<Camera>();
        UIManager.Instance.TopPanel.SetState(new());
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        TrackController.Instance.InitTrack(attempt.Track.Template);
        var race = App.Scenes.Active.Create("Race");
        var drive = race.Add(new TestDrive(attempt.Rover, float.MaxValue, start: -5));
        return race.Add(new MissionRace(drive, race.Add(new MissionDriver(attempt.Plan, attempt.Seed))));
    }

    public MissionResult Finish(HeadlessHost host)
    {
        host.StepUntil(() => Result is not null, Longest + 1);
        return Result!;
    }

    public void Update()
    {
        if (Result is not null || GameModeManager.Instance.State == GameModeState.WAITING_RUN) return;
        time += App.Time.Delta;
        if (Track.Energy.Count(cell => !cell.IsActive) > cellsTaken)
        {
            cellsTaken++;
            Rover.Refuel(Rover.Object);
        }
        if (Rover.MaxMileage.Value > farthest + 1 || driver.IsWaiting)
        {
            farthest = Rover.MaxMileage.Value;
            since = time;
        }

        var isOver = drive.End is not null || time > Longest || time - since > Patience;
        if (isOver || logbook.IsDue(time, RowEvery)) logbook.Write(time);
        if (isOver) Result = SumUp();
    }

    MissionResult SumUp()
    {
        var health = Rover.Packages.Sum(package => package.Health.CurrentValue);
        var reason = drive.End ?? (Rover.RealEnergy.Value <= 0 ? RaceEndReason.FuelEmpty : RaceEndReason.PilotGaveUp);
        return new(reason == RaceEndReason.PilotGaveUp ? "Stuck" : $"{reason}", logbook.Rows[^1], Rover.MaxMileage.Value)
        {
            Cause = Rover.CauseOf(reason),
            Stars = drive.End == RaceEndReason.Finish ? RaceRules.Stars(health, fullHealth) : 0,
            Health = fullHealth == 0 ? 0 : (double)health / fullHealth,
            Energy = Rover.MaxEnergy.Value <= 0 ? 0 : Rover.RealEnergy.Value / Rover.MaxEnergy.Value,
            Coins = [.. Track.Currency.Where(loot => loot is CoinLootObst { IsActive: false }).Select(coin => coin.Index)],
            Crates = Track.Currency.Count(loot => loot is FarmingBoxObst { IsActive: false }),
            Mishaps = [.. logbook.Mishaps],
        };
    }
}
