using System.Diagnostics;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Benchmarks;

/// <summary>What the mixer costs, and what the music takes up.</summary>
static class SoundBenchmarks
{
    const int Effects = 16;

    public static IEnumerable<Benchmark> All =>
    [
        new("sound: mixing music, engine and 16 effects, % of their time", 1.5, () => Listen(MixingShare)),
        new("sound: megabytes of decoded music after all planets", 56, () => Listen(DecodedMusic)),
    ];

    static AudioManager Sound => AudioManager.Instance;

    static double Listen(Func<HeadlessHost, double> measure)
    {
        using var host = new HeadlessHost(new("Benchmark", () => { }) { DataFolder = Path.GetTempPath() });
        host.RecordSound("nothing");
        Sound.Init();
        return measure(host);
    }

    static double MixingShare(HeadlessHost host)
    {
        Sound.BackgroundController.SetBackgroundState(BackgroundType.Menu);
        Sound.EngineAudioController.TestBench = (0.6f, 0.5f);
        Sound.EngineAudioController.StartEngine();
        foreach (var clip in Enum.GetValues<AudioClipsEnum>().Where(clip => clip >= AudioClipsEnum.TyresSkidGround).Take(Effects))
            Sound.PlayEffectWithManualStop(AudioClipTypes.Sfx, clip, position: new(10, 0)).SetLoop().SetRandomStartTime().Play();
        host.StepSeconds(1);
        return 100 * Rounds.LowerQuarter(200, () =>
        {
            var start = Stopwatch.GetTimestamp();
            for (var frame = 0; frame < Clock.FramesPerSecond; frame++) App.Audio.Advance();
            return Stopwatch.GetElapsedTime(start).TotalSeconds;
        });
    }

    /// <summary>The most that is left after a race on any of them, or at the roulette in its menu.</summary>
    static double DecodedMusic(HeadlessHost host)
    {
        Workshop.StockMissions();
        var music = Sound.BackgroundController;
        var most = 0L;
        foreach (var mission in GameLocationsManager.Instance.GetAllSortedLocations().SelectMany(planet => planet.CompanyMissions.Take(1)))
        {
            CoreData.BasicUserProgress = new(new() { company_missions = [new() { ID = mission.ID }], company_mission_selected = mission.ID });
            music.PrepareMusic();
            foreach (var state in new[] { BackgroundType.Menu, BackgroundType.XmasRoulette, BackgroundType.None, BackgroundType.Race })
            {
                music.SetBackgroundState(state);
                host.StepSeconds(1);
                most = Math.Max(most, App.Audio.Sounds.Where(sound => sound.IsCompressed).Sum(sound => sound.Bytes));
            }
        }
        return most / 1e6;
    }
}
