using System.Numerics;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Race;

public class RaceSoundTests
{
    [Fact]
    public void Every_sound_that_the_game_asks_for_is_there()
    {
        using var run = new TestRun();
        Assert.All(Enum.GetValues<AudioClipsEnum>().Where(clip => clip is not (AudioClipsEnum.None or AudioClipsEnum.XmasRoulette) && (int)clip / 100 != 2),
            clip => Assert.NotNull(AudioManager.Instance.AudioClipsData.GetClip(clip)));
    }

    [Fact]
    public void A_booster_is_heard_until_it_is_released_lost_or_without_energy_or_the_race_stops()
    {
        var ends = new Action<TestRace>[]
        {
            race => race.Hold(RaceInput.None, 0.1f),
            race => race.Part("terra_turbine_basic_1").BringDamageToPart(9999),
            race => race.Rover.RealEnergy.Value = 0,
            _ => AudioManager.Instance.SetSnapshot(SnapshotTypes.Pause),
            race => race.Rover.AudioController.StopRoverSounds(),
        };
        foreach (var (index, end) in ends.Index())
        {
            using var run = new TestRun();
            var design = TestDesign.Of(("terra_cockpit_basic", 0, 0), ("terra_battery_basic", 0.5f, -1.5f), ("terra_turbine_basic", -0.5f, -1.5f));
            var race = new TestRace(run.Host, design, new("abyss", [new(-10, -9000), new(9000, -9000)], 9000)).Hold(RaceInput.Boost, 1);
            Assert.InRange(Loudness(), 0.1f, 0.5f);

            end(race);
            run.Host.StepSeconds(1.5);
            Assert.True(Loudness() == 0, $"End {index} leaves it on.");

            float Loudness()
            {
                var heard = run.Host.RecordSound();
                run.Host.StepSeconds(0.5);
                return heard.Samples.Max(sample => Math.Abs(sample.X));
            }
        }
    }

    [Fact]
    public void The_world_is_heard_from_where_it_is_seen()
    {
        using var run = RunningGame.Start();
        run.WaitFor(GameModeState.WAITING_RUN);
        run.DriveToFinish();
        Assert.InRange(Vector2.Distance(App.Audio.Listener, RoverBlackBox.Instance!.BlackBoxRigidbody.Position), 0, 20);
    }
}
