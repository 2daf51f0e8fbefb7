using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Game;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Benchmarks;

/// <summary>The part lists with every part owned and the longest accordion open, beside forty parts on the grid, of which some are loose.</summary>
static class GarageBenchmarks
{
    public static IEnumerable<Benchmark> All =>
    [
        new("garage: bytes allocated in a frame at rest", 256, () => InLists(host => Rounds.BytesOf(() => host.Step()))),
        new("garage: bytes allocated while a held part stays in its cell", 256, () => InLists(BytesWhileHeld)),
        new("garage: draw calls at rest", 16, () => InLists(_ => App.Drawing.Gather().Batches.Count)),
        new("garage: a held part enters a cell, against a frame at rest", 2, () => InLists(NewCellRatio)),
        new("garage: the lists are refilled, against a frame at rest", 20, () => InLists(RefillRatio)),
    ];

    static RoverConstructorScreen Menu => UIManager.Instance.RoverConstructorScreen;

    static double BytesWhileHeld(HeadlessHost host)
    {
        Lift(host);
        var frame = 0;
        return Rounds.BytesOf(() => Point(host, new(0.4f + frame++ % 2 * 0.2f, -1)));
    }

    static double NewCellRatio(HeadlessHost host)
    {
        var atRest = Median(() => host.Step());
        Lift(host);
        var frame = 0;
        return Median(() => Point(host, new(frame++ % 9 - 3.5f, -1))) / atRest;
    }

    static double RefillRatio(HeadlessHost host)
    {
        var atRest = Median(() => host.Step());
        WindowUI window = null!;
        return Median(prepare: () =>
        {
            host.StepSeconds(0.3);
            window = UIManager.Instance.OpenWindow(UiWindows.PopUpQuitGame, force: true)!;
            host.Step();
        }, work: () =>
        {
            window.Close();
            host.Step();
        }, count: 200) / atRest;
    }

    static double Median(Action work, Action? prepare = null, int count = 3000) => Enumerable.Range(0, count).Select(_ =>
    {
        prepare?.Invoke();
        return Rounds.Time(work);
    }).Order().ElementAt(count / 2);

    static void Lift(HeadlessHost host)
    {
        Point(host, new(-4.5f, -1));
        Point(host, new(0.5f, -1));
        if (RoverConstructor.Instance.DraggableElement is null) throw new InvalidOperationException("No part was lifted.");
    }

    static void Point(HeadlessHost host, Vector2 place)
    {
        var point = CameraManager.Instance.EngineCamera.WorldToScreen(RoverConstructor.Instance.Object.LocalToWorld(place));
        App.Input.SetPointer(Pointer.LeftButton, point, isDown: true);
        host.Step();
    }

    static double InLists(Func<HeadlessHost, double> measure) => InMenu(host =>
    {
        OpenLists();
        host.StepSeconds(5);
        return measure(host);
    }, Equip);

    public static void OpenLists()
    {
        Menu.SetConstructorScreenState(ConstructorScreenStateType.Parts);
        Menu.StartRoutine(Menu.DelayedScroll(Menu.GetPartMover("part_terra_turbine_basic")!));
    }

    /// <summary>Measures in the menu of the whole game, with the second mission open.</summary>
    public static double InMenu(Func<HeadlessHost, double> measure, Action<UserProgress>? prepare = null)
    {
        var folder = Directory.CreateTempSubdirectory("dunetrekka");
        try
        {
            using var host = new HeadlessHost(new("Benchmark", () =>
            {
                App.Preferences.Set(PrefsPresets.GDPRAccepted, 1);
                GameScenes.Open();
            })
            { DataFolder = folder.FullName });
            host.StepUntil(() => GameModeManager.Instance.State == WAITING_RUN);
            CoreData.BasicUserProgress!.CompanyMissions.Value["l1_m2"] = new("l1_m2");
            prepare?.Invoke(CoreData.BasicUserProgress!);
            GameModeManager.Instance.SetGameState(TO_MAIN_MENU_FROM_WAITING_RUN);
            host.StepSeconds(1);
            UIManager.Instance.CloseAllWindows();
            return measure(host);
        }
        finally { folder.Delete(recursive: true); }
    }

    public static void Equip(UserProgress progress)
    {
        var parts = RoverPartsManager.Instance.GetAllItemsID().Select(RoverPartsManager.Instance.GetGameItemByID)
            .Where(part => !RoverPartsManager.IsPackage(part)).ToList();
        foreach (var part in parts) progress.RoverParts.Value[part.ID] = new(part, level: 0, count: 9, extra: false);
        progress.SeemedParts.Value.AddRange(progress.RoverParts.Value.Keys);

        var small = parts.FindAll(part => PartBlueprints.All[part.ID].Cells == (1, 1));
        var seat = new Vector2(0, 1.5f);
        progress.SaveCompanyRoverToGarage(
        [
            Place("part_terra_cockpit_basic", seat),
            .. Lattice.PlacesFor((1, 1)).Where(cell => !Lattice.AreaOf(seat, (2, 2)).Contains(cell)).Take(39)
                .Select((cell, i) => Place(i % 2 == 0 ? "part_terra_frame_1x1" : small[i / 2 % small.Count].ID, cell)),
        ]);

        static SubclassRoverModelElement Place(string id, Vector2 place) =>
            new() { ID = id, name = $"{id} {place}", position = FloatRounding.ToSubclassPositionFromV3(place) };
    }
}
