using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

/// <summary>The map over the menu, with a full board expanded.</summary>
static class MapBenchmarks
{
    public static IEnumerable<Benchmark> All =>
    [
        new("map: bytes allocated in a frame with the full board", 1024, () => OnMap(host => Rounds.BytesOf(() => Draw(host)))),
        new("map: draw calls added with the full board, at the worst place", 12, () => OnMap(MostDrawCalls)),
        new("map: scene objects made by the second opening", 0, () => OnMap(MadeByOpening)),
        new("map: KB allocated by the second opening", 200, () => OnMap(KilobytesOfOpening)),
    ];

    static WindowUI Map => UIManager.Instance.GetWindowByType(UiWindows.Missions)!;

    static int Draw(HeadlessHost host)
    {
        host.Step();
        return App.Drawing.Gather().Batches.Count;
    }

    static double MostDrawCalls(HeadlessHost host)
    {
        var scroll = Map.Object.GetBelow<Tournament>()!.Object.GetBelow<StrongScrollRect>()!;
        var most = Enumerable.Range(0, 201).Max(step =>
        {
            scroll.VerticalNormalizedPosition = step / 200f;
            return Draw(host);
        });
        Close(host);
        return most - Draw(host);
    }

    static double MadeByOpening(HeadlessHost host)
    {
        Close(host);
        return Rounds.ComponentsMadeBy(() => Open(host));
    }

    /// <summary>Counts all frames until the last tile has appeared.</summary>
    static double KilobytesOfOpening(HeadlessHost host)
    {
        Close(host);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Open(host);
        return (GC.GetAllocatedBytesForCurrentThread() - before) / 1024.0;
    }

    static void Open(HeadlessHost host)
    {
        UIManager.Instance.OpenWindow(UiWindows.Missions);
        for (var frame = 0; frame < Clock.FramesPerSecond; frame++) Draw(host);
    }

    static void Close(HeadlessHost host)
    {
        Map.Close();
        host.StepSeconds(1);
    }

    static double OnMap(Func<HeadlessHost, double> measure) => GarageBenchmarks.InMenu(host =>
    {
        CoreData.BasicUserProgress!.FarmingMissions.Value["l1_el"] = new(new()
        {
            ID = "l1_el", tournament_id = "week", complete_time = int.MaxValue, last_positions = [new(), new()], record_position = new(),
        });
        CoreData.BasicTournaments!.FarmingTournamentPlayers["week"] =
            [.. Enumerable.Range(0, 50).Select(i => new FarmingTournamentPlayer($"{i}", $"Rival {i}", 1500 - 20 * i, null, null, ""))];
        Open(host);
        Map.Object.GetBelow<Tournament>()!.Expand();
        host.StepSeconds(1);
        var rows = Map.Object.GetAllBelow<TournamentMember>().Count();
        return rows == 51 ? measure(host) : throw new InvalidOperationException($"The board has only {rows} rows.");
    });
}
