using Dunetrekka.Game;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Benchmarks;

/// <summary>The whole game in its first race, with screen and sound.</summary>
static class HudBenchmarks
{
    public const string Minimap = "--minimap";

    public static IEnumerable<Benchmark> All =>
    [
        new("hud: bytes allocated in a frame of the game, driving l1_m1", 1536, BytesInAFrame),
        new("hud: draw calls that the minimap adds", 6, () => Rounds.InNewProcess(Minimap)),
    ];

    static GameModeState State => GameModeManager.Instance.State;

    /// <summary>What a new process does for <see cref="Minimap"/>. It needs a screen: without one all pictures share a texture.</summary>
    public static void CountMinimapCalls()
    {
        var setup = Game();
        WindowHost.Run(setup with { Start = setup.Start + Drive });
        Directory.Delete(setup.DataFolder!, recursive: true);

        static async void Drive()
        {
            while (State != WAITING_RUN) await App.Work.NextFrame();
            await Task.Delay(TimeSpan.FromSeconds(3), App.Time.Real);
            UIManager.Instance.RaceScreenController.DisableWaitingRoom();
            var map = App.Scenes.FindAll<RaceMinimap>().Single().Object;
            var most = 0;
            for (; State == GAME_RUNING; await App.Work.NextFrame())
            {
                App.Input.SetKey(Key.Right, true);
                var with = App.Drawing.Gather().Batches.Count;
                map.Active = false;
                most = Math.Max(most, with - App.Drawing.Gather().Batches.Count);
                map.Active = true;
                map.Get<RaceMinimap>()!.BeforeDraw();
            }
            Console.WriteLine(most);
            App.Quit();
        }
    }

    /// <summary>Counts from the start up to the finish, coins and all.</summary>
    static double BytesInAFrame()
    {
        var setup = Game();
        var bytes = 0L;
        var frames = -1;
        using (var host = new HeadlessHost(setup))
        {
            host.StepUntil(() => State == WAITING_RUN);
            host.StepSeconds(2);
            App.Input.SetKey(Key.Right, true);
            host.Step();
            for (var before = GC.GetAllocatedBytesForCurrentThread(); State == GAME_RUNING; frames++)
            {
                bytes = GC.GetAllocatedBytesForCurrentThread() - before;
                host.Step();
            }
            if (State != FINISH) throw new InvalidOperationException($"The race ended in {State}.");
        }
        Directory.Delete(setup.DataFolder!, recursive: true);
        return (double)bytes / frames;
    }

    static GameSetup Game() => new("Benchmark", () =>
    {
        App.Preferences.Set(PrefsPresets.GDPRAccepted, 1);
        GameScenes.Open();
    })
    { DataFolder = Directory.CreateTempSubdirectory("hud").FullName };
}
