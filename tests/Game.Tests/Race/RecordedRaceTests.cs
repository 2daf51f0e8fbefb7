using Dunetrekka.Studio;
using static Dunetrekka.Game.AudioClipsEnum;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race;

/// <summary>Listens to the real mixer, and to each of its groups, from the menu to the results.</summary>
public class RecordedRaceTests(ITestOutputHelper output)
{
    const int Rate = 48000;

    /// <summary>Where the mixer begins to bend its peaks.</summary>
    const float Knee = 0.8f;

    /// <summary>The speed from which a hit has its full volume.</summary>
    const float HardHit = 13;

    [Fact]
    public void Music_and_engine_are_in_balance_events_stand_out_and_the_pause_holds_only_soft_music()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var game = GameModeManager.Instance;
        SoundRecording[] recordings = [.. new[] { null, AudioGroups.Music, AudioGroups.Engine, AudioGroups.Sfx }.Select(run.Host.RecordSound)];
        var events = new List<(AudioClipsEnum Clip, double At)>();
        AudioManager.Instance.Played += clip => events.Add((clip, Now()));

        var menu = During(() => run.Press("PLAY"));
        run.WaitFor(WAITING_RUN);
        run.Host.StepSeconds(1);
        var waiting = During(() => run.Host.StepSeconds(1));
        var rover = RoverBlackBox.Instance!;
        App.Input.SetKey(Key.Right, true);
        run.Host.StepSeconds(2);
        var driving = During(() => run.Host.StepSeconds(6));

        var hitAt = Now();
        rover.AudioController.PlayPartHitEffect(
            SpecialAudioFX.PartGroundHit, rover.Object.GetBelow<Collider>()!, new(0, HardHit), rover.BlackBoxRigidbody.Position);
        for (var i = 0; i < 4; i++)
        {
            rover.RealEnergy.Value = rover.MaxEnergy.Value * 0.19f;
            run.Host.StepSeconds(1);
        }
        App.Input.SetKey(Key.Right, false);
        game.SetGameState(PAUSE);
        run.Host.Step(3);
        var pause = During(() => run.Host.StepSeconds(4));
        game.SetGameState(CONTINUE_GAME);
        rover.Refuel(rover.Object);
        run.Host.Press(Key.Right, frames: 60);
        game.SetGameState(FINISH);
        run.Host.StepSeconds(8);
        Assert.Contains(events, one => one.Clip == LevelFinishStars_1);

        var (all, music, engine, effects) = (Of(recordings[0]), Of(recordings[1]), Of(recordings[2]), Of(recordings[3]));
        var bed = new Stereo(all.Length, Rate).Add(music, 1).Add(engine, 1);
        Expect("menu", LoudnessOf(music, menu), -26, -16);
        Assert.Equal(0, music.Between(waiting.From, waiting.To).Peak);
        Expect("idling", LoudnessOf(engine, waiting), -36, -24);
        Expect("engine beside music", EngineBesideMusic(sound => sound), -4, 4);
        Expect("engine beside music on a laptop", EngineBesideMusic(sound => SoundChecks.OnLaptop(sound)), -4, 4);
        Expect("coins", events.Where(one => one.Clip == CoinCollectStart).Min(coin => StandsOut(coin.At, 0.1, 1500, 2500)), 3, 60);
        Expect("hit", StandsOut(hitAt, 0.05, 70, 350), 3, 60);
        Expect("hit on a laptop", StandsOut(hitAt, 0.05, 400, 1200), 3, 60);
        Expect("alarm", StandsOut(events.First(one => one.Clip == FuelLowTerra).At, 0.05, 1000, 2500), 3, 60);
        Expect("bent in a thousand", 1000.0 * all.Left.Concat(all.Right).Count(sample => Math.Abs(sample) > Knee) / (2 * all.Length), 0, 1);
        Assert.Equal(0, engine.Between(pause.From, pause.To).Peak + effects.Between(pause.From, pause.To).Peak);
        Expect("music in the pause", LoudnessOf(music, pause) - LoudnessOf(music, driving), -14, -6);

        double Now() => (double)recordings[0].Samples.Count / Rate;

        (double From, double To) During(Action play)
        {
            var from = Now();
            play();
            return (from, Now());
        }

        double EngineBesideMusic(Func<Stereo, Stereo> play) => LoudnessOf(play(engine), driving) - LoudnessOf(play(music), driving);

        double StandsOut(double at, double seconds, double lowest, double highest)
        {
            return Loudness.Decibels(EnergyOf(effects) / EnergyOf(bed));

            double EnergyOf(Stereo sound) =>
                Loudness.Energy(sound.Between(at, at + seconds).Through(Filter.HighPass(lowest, Rate))
                    .Through(Filter.LowPass(highest, Rate)).Mono());
        }
    }

    static Stereo Of(SoundRecording recording) =>
        new([.. recording.Samples.Select(sample => sample.X)], [.. recording.Samples.Select(sample => sample.Y)], Rate);

    static double LoudnessOf(Stereo sound, (double From, double To) time) => Loudness.Of(sound.Between(time.From, time.To));

    void Expect(string name, double value, double least, double most)
    {
        output.WriteLine($"{name}: {value:0.0}");
        Assert.True(value >= least && value <= most, $"{name}: {value:0.0} is not within {least} and {most}.");
    }
}
