using R3;

namespace Dunetrekka.Game;

/// <summary>Watches during a race whether a daily task can still be done.</summary>
public sealed class RaceAgendaTracker : IDisposable
{
    readonly CompositeDisposable disposable = [];

    public RaceAgendaTracker(Agenda agenda)
    {
        Agenda = agenda;
        if (agenda.DataItem.TaskType == TaskTypes.TimeMission) WatchTime(agenda.DataItem.Timer + 1);
        else if (agenda.DataItem.TaskType == TaskTypes.FullHealth) WatchPackages();
    }

    public Agenda Agenda { get; }

    public ReactiveProperty<bool> Failed { get; } = new();

    /// <summary>Whether it failed at the start, for a package that isn't on the rover.</summary>
    public bool LacksCargo { get; private set; }

    /// <summary>What is left when time matters; less than nothing once it's over.</summary>
    public ReactiveProperty<TimeSpan> Timer { get; } = new();

    public void Dispose() => disposable.Dispose();

    void WatchTime(int limit) => TimeManager.Instance.RaceTime.Subscribe(seconds =>
    {
        Timer.Value = TimeSpan.FromSeconds(limit - seconds);
        Failed.Value = seconds >= limit;
    }).AddTo(disposable);

    /// <summary>Packages can be repaired on the way.</summary>
    void WatchPackages()
    {
        IPackage[] packages = [.. IRacingRover.Current!.Packages];
        var mission = GameMissionsManager.Instance.GetGameItemByID(Agenda.DataItem.MissionId);
        if (packages.Length != mission.PartPackagesIDs.Length) LacksCargo = Failed.Value = true;
        else
            Observable.CombineLatest(packages.Select(package => package.Health))
                .Subscribe(_ => Failed.Value = packages.Any(package => package.Health.CurrentValue < package.MaxHealth)).AddTo(disposable);
    }
}
