namespace Dunetrekka.RaceRunner;

/// <summary>Drives a mission on its real track, with everything that lies there.</summary>
public sealed class MissionRace
{
    /// <summary>Seconds without getting on until a player gives up, and for the whole race.</summary>
    const float Patience = 8, Longest = 150;

    readonly HeadlessHost host;
    readonly TestDrive drive;
    readonly EnergyLootObst[] cells;

    /// <summary>Puts the rover of the mission's time at its start.</summary>
    public MissionRace(HeadlessHost host, string mission)
    {
        this.host = host;
        Workshop.StockMissions();
        Workshop.Visit(mission, MissionRover.LevelFor(mission));
        GameManager.Instance.MainCamera = App.Scenes.Active.Create("Camera").Add<Camera>();
        UIManager.Instance.TopPanel.SetState(new());
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        Track.InitTrack(ResourcesManager.Instance.LoadTrack(mission)!);
        cells = [.. Track.TrackObjectsController!.Energy];
        drive = App.Scenes.Active.Create("Drive").Add(new TestDrive(MissionRover.For(mission), float.MaxValue, start: -5));
    }

    public RoverBlackBox Rover => drive.Rover;

    public Surface Ground => Track.TrackObjectsController!.Plan.Road;

    /// <summary>Seconds since the start.</summary>
    public float Time { get; private set; }

    static TrackController Track => TrackController.Instance;

    public MissionResult Drive(MissionDriver driver)
    {
        var (farthest, since, taken) = (0f, 0f, 0);
        while (drive.End is null && Time < Longest && Time - since < Patience)
        {
            TestRace.Press(driver.Decide(this));
            host.Step();
            Time += HeadlessHost.FrameTime;
            if (cells.Count(cell => !cell.IsActive) > taken)
            {
                taken++;
                Rover.Refuel(Rover.Object);
            }
            if (Rover.MaxMileage.Value > farthest + 1 || Time < 1) (farthest, since) = (Rover.MaxMileage.Value, Time);
        }
        var packages = Rover.Packages.ToList();
        return new(
            drive.End?.ToString() ?? (Rover.RealEnergy.Value <= 0 ? "FuelEmpty" : "Stuck"), Time, Rover.MaxMileage.Value,
            Track.RaceCurrencies.Single(item => item.CurrencyType == CurrencyTypes.COINS).Price,
            packages.Count == 0 ? 0 : packages.Sum(package => (double)package.Health.CurrentValue) / packages.Sum(package => package.MaxHealth),
            Rover.MaxEnergy.Value <= 0 ? 0 : Rover.RealEnergy.Value / Rover.MaxEnergy.Value);
    }
}
