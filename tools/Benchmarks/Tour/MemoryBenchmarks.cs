using System.Reflection;
using Dunetrekka.Game;
using Microsoft.Xna.Framework.Graphics;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Benchmarks;

/// <summary>One process with a real window goes twice through all planets and windows, and is weighed after each round.</summary>
static class MemoryBenchmarks
{
    public const string Tour = "--memory-tour";

    static readonly Lazy<Weight[]> weights = new(() => Tourist.Send<Weight[]>([Tour, "2"], isEquipped: true)[0]);

    public static IEnumerable<Benchmark> All =>
    [
        Of("objects", weight => weight.Objects), Of("textures", weight => weight.Textures), Of("the process", weight => weight.Process),
    ];

    /// <summary>What a new process does for <see cref="Tour"/>.</summary>
    public static int Go(int rounds, string folder) => Tourist.Go(folder, async tourist =>
    {
        var found = new List<Weight>();
        await tourist.Arrive(IN_MAIN_MENU);
        while (found.Count < rounds)
        {
            await Sights.InWindows(tourist, Sights.Windows.Keys);
            await Sights.InRace(tourist);
            foreach (var mission in Tourist.Planets) await Race(tourist, mission);
            await tourist.TravelTo(Tourist.Mission);
            await tourist.Wait(2);
            found.Add(Weigh());
            App.Log.Info($"{found[^1]}");
        }
        Tourist.Report(folder, found);
    }, framesPerPicture: 15);

    static Benchmark Of(string what, Func<Weight, double> megabytes) =>
        new($"memory: {what} after a second round, against the first", 1.1, () => megabytes(weights.Value[1]) / megabytes(weights.Value[0]))
        {
            Remark = () => $"{megabytes(weights.Value[0]):0} MB, then {megabytes(weights.Value[1]):0}",
        };

    static async Task Race(Tourist tourist, string mission)
    {
        await tourist.TravelTo(mission);
        await tourist.LeaveGarage();
        var driver = await tourist.SetOff();
        await tourist.Wait(5);
        await tourist.Crash();
        driver.Destroy();
        GameModeManager.Instance.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotDown));
        await tourist.See(UiWindows.RaceStats);
        GameModeManager.Instance.SetGameState(TO_MAIN_MENU_FROM_FAIL);
        await tourist.Wait(0.5);
    }

    /// <summary>The process first, as it is, without a collection that the game wouldn't make.</summary>
    static Weight Weigh()
    {
        const double Megabyte = 1 << 20;
        return new(Environment.WorkingSet / Megabyte, GC.GetTotalMemory(forceFullCollection: true) / Megabyte, BytesOfTextures() / Megabyte);
    }

    /// <summary>By the library's own list, which also has those that the engine may have lost sight of.</summary>
    static long BytesOfTextures()
    {
        const BindingFlags Hidden = BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;
        var window = (Microsoft.Xna.Framework.Game)typeof(Microsoft.Xna.Framework.Game).GetProperty("Instance", Hidden)!.GetValue(null)!;
        var resources = (IEnumerable<WeakReference>)typeof(GraphicsDevice).GetField("_resources", Hidden)!.GetValue(window.GraphicsDevice)!;
        return resources.ToArray().Select(resource => resource.Target).OfType<Texture2D>().Sum(texture => 4L * texture.Width * texture.Height);
    }

    sealed record Weight(double Process, double Objects, double Textures);
}
