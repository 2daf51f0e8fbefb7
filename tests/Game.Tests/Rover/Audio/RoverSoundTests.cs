using System.Numerics;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.AudioClipsEnum;
using static Dunetrekka.Game.EngineClipType;

namespace Dunetrekka.Game.Tests.Rover.Audio;

public class RoverSoundTests
{
    static AudioManager Sound => AudioManager.Instance;

    static EngineAudioController Engine => Sound.EngineAudioController;

    static EngineClipType[] HeardLayers => [.. Engine.Layers.Keys.Where(type => Engine.Layers[type] is { IsPlaying: true, Volume: > 0.01f })];

    [Fact]
    public void The_engine_idles_rises_with_the_wheels_changes_its_voice_with_the_throttle_and_runs_down()
    {
        using var run = new TestRun();
        var race = StartRace(run);
        Engine.StartEngine();
        race.Hold(RaceInput.None, 1);
        Assert.Equal([DecelerationLow], HeardLayers);
        var idle = Engine.Layers[AccelerationLow].Pitch;

        race.Hold(RaceInput.Gas, 4);
        Assert.Equal([AccelerationLow, AccelerationHigh], HeardLayers);
        Assert.True(Engine.Layers[AccelerationLow].Pitch > 1.4f * idle);
        var place = Engine.Layers[AccelerationLow].Time;
        Engine.StartEngine();
        Assert.Equal(place, Engine.Layers[AccelerationLow].Time);

        Engine.StopEngine(smooth: true);
        race.Hold(RaceInput.Gas, 0.6f);
        Assert.Equal([DecelerationLow, DecelerationHigh], HeardLayers);
        race.Hold(RaceInput.Gas, 0.7f);
        Assert.True(IsHeard(run, AudioGroups.Engine));
        race.Hold(RaceInput.Gas, 0.2f);
        Assert.False(IsHeard(run, AudioGroups.Engine));
    }

    [Fact]
    public void The_engine_never_jumps_from_one_voice_to_another()
    {
        using var run = new TestRun();
        var race = StartRace(run);
        Engine.StartEngine();
        run.Host.Step();
        Hold(RaceInput.Gas, 5);
        Hold(RaceInput.None, 0.3f);
        Hold(RaceInput.Gas, 0.5f);
        Hold(RaceInput.Brake, 1);
        Hold(RaceInput.Gas, 5);
        Engine.StopEngine(smooth: true);
        Hold(RaceInput.None, 0.9f);

        void Hold(RaceInput input, float seconds)
        {
            const float MostInAFrame = 0.045f;
            for (var time = 0f; time < seconds; time += HeadlessHost.FrameTime)
            {
                var before = Engine.Layers.Values.Select(layer => (layer.Volume, layer.Pitch)).ToArray();
                race.Hold(input, HeadlessHost.FrameTime);
                Assert.All(Engine.Layers.Values.Zip(before), layer =>
                {
                    Assert.Equal(layer.Second.Volume, layer.First.Volume, MostInAFrame);
                    Assert.Equal(layer.Second.Pitch, layer.First.Pitch, MostInAFrame);
                });
            }
        }
    }

    [Fact]
    public void The_engine_comes_back_from_its_run_down_and_with_the_switch_but_not_once_it_was_stopped()
    {
        using var run = new TestRun();
        StartRace(run);
        Engine.StartEngine();
        Engine.StopEngine(smooth: true);
        run.Host.StepSeconds(0.5);
        Engine.StartEngine();
        run.Host.StepSeconds(2);
        Assert.NotEmpty(HeardLayers);

        Assert.Empty(LayersAfterSwitch(isMute: true));
        Assert.NotEmpty(LayersAfterSwitch(isMute: false));
        Assert.Empty(LayersAfterSwitch(isMute: true));
        Engine.StopEngine(smooth: true);
        Assert.Empty(LayersAfterSwitch(isMute: false));

        EngineClipType[] LayersAfterSwitch(bool isMute)
        {
            Sound.SwitchAudioTypeState(VolumeTypes.Effects, isMute, withSave: true);
            run.Host.Step();
            return HeardLayers;
        }
    }

    [Fact]
    public void A_skid_lasts_while_it_is_reported_and_changes_with_the_surface_at_once()
    {
        using var run = new TestRun();
        var rover = StartRace(run).Hold(RaceInput.None, 2).Rover.AudioController;
        var played = Listen();
        for (var i = 0; i < 10; i++)
        {
            rover.AddWheelSkidTime(TyresSkidGround);
            run.Host.Step(5);
        }
        rover.AddWheelSkidTime(TyresSkidSand);
        Assert.Equal([TyresSkidGround, TyresSkidSand], played);

        run.Host.StepSeconds(0.4);
        Assert.Empty(Sound.LiveHandles);
        rover.AddWheelSkidTime(TyresSkidSand);
        Assert.Equal(3, played.Count);
    }

    [Fact]
    public void Wheels_that_skid_on_two_surfaces_at_once_start_no_new_sound_each_step()
    {
        using var run = new TestRun();
        var rover = StartRace(run).Hold(RaceInput.None, 2).Rover.AudioController;
        var played = Listen();
        for (var i = 0; i < 30; i++)
        {
            rover.AddWheelSkidTime(TyresSkidGround);
            rover.AddWheelSkidTime(TyresSkidLiquid);
            run.Host.Step();
        }
        Assert.Equal([TyresSkidGround, TyresSkidLiquid], played);

        for (var i = 0; i < 10; i++)
        {
            rover.AddWheelSkidTime(TyresSkidGround);
            run.Host.Step();
        }
        Assert.Equal([TyresSkidGround, TyresSkidLiquid, TyresSkidGround], played);
    }

    [Fact]
    public void Wheels_are_heard_on_every_patch_and_in_every_fluid()
    {
        using var run = new TestRun();
        var wheel = StartRace(run).Hold(RaceInput.None, 2).Rover.Wheels[0].Get<WheelParticleSystemHolder>()!;
        var played = Listen();
        var grounds = Enum.GetValues<PatchMaterial>().Select(kind => new Patch(kind, 0, 1).Feel)
            .Concat(Enum.GetValues<FluidKind>().Select(kind => Fluid.Of(kind).Material));
        foreach (var ground in grounds)
        {
            played.Clear();
            wheel.Emit(ground, velocity: 5, skidFactor: 0);
            Assert.True(played.Count == 1, $"Nothing is heard on {ground.Name}.");
            run.Host.StepSeconds(0.4);
        }
    }

    [Fact]
    public void A_rover_that_loses_its_batteries_right_after_a_refuel_is_heard_running_dry_again()
    {
        using var run = new TestRun();
        var rover = StartRace(run).Hold(RaceInput.Gas, 0.1f).Rover;
        var played = Listen();

        rover.SpendEnergy(rover.MaxEnergy.Value);
        rover.Refuel(rover.Object);
        foreach (var battery in rover.RoverBattery) battery.Part.BringDamageToPart(9999);

        Assert.Equal(2, played.Count(clip => clip == OutOfFuel));
    }

    [Theory]
    [InlineData(SpecialAudioFX.PartGroundHit, 4.9f, 0, BiomeType.Terra, None, 0)]
    [InlineData(SpecialAudioFX.PartGroundHit, 3, 4, BiomeType.Cave, PartGroundHit, 0.2f)]
    [InlineData(SpecialAudioFX.PartGroundHit, 40, 0, BiomeType.Ice, PartSnowHit, 1)]
    [InlineData(SpecialAudioFX.WheelGroundHit, 40, 3.9f, BiomeType.Sand, None, 0)]
    [InlineData(SpecialAudioFX.WheelGroundHit, 40, -9.5f, BiomeType.Sand, PartSandHit, 0.5f)]
    public void Hits_go_by_the_ground_and_the_speed(SpecialAudioFX kind, float x, float y, BiomeType biome, AudioClipsEnum clip, float volume)
    {
        const float PeakOfHits = 0.8f;
        using var run = new TestRun();
        var rover = StartRace(run).Hold(RaceInput.None, 2).Rover.AudioController;
        var played = Listen();
        var heard = run.Host.RecordSound();
        TrackController.Instance.Biome = biome;

        rover.PlayPartHitEffect(kind, App.Scenes.FindAll<ChainCollider>().Single(), new(x, y));
        run.Host.StepSeconds(0.3);

        Assert.Equal(clip, played.SingleOrDefault());
        Assert.Equal(volume, heard.Samples.Max(sample => Math.Abs(sample.X)) / PeakOfHits, 0.02f);
    }

    [Theory]
    [InlineData(BiomeType.Terra, FuelLowTerra, 10.5, 1.5)]
    [InlineData(BiomeType.Ice, FuelLowDefault, 127.5, 0.5)]
    [InlineData(BiomeType.Cave, FuelLowCave, null, 0)]
    public void The_alarm_falls_in_with_the_next_bar_of_the_music_and_ends_with_a_refuel(
        BiomeType biome, AudioClipsEnum clip, double? musicAt, double wait)
    {
        using var run = new TestRun();
        var rover = StartRace(run).Hold(RaceInput.Gas, 0.1f).Hold(RaceInput.None, 2).Rover;
        var played = Listen();
        var start = App.Time.Now;
        TrackController.Instance.Biome = biome;
        if (musicAt is not null) Sound.BackgroundController.SetBackgroundState(BackgroundType.Menu);
        Sound.BackgroundController.CurrentSource?.Time = musicAt!.Value;

        rover.RealEnergy.Value = rover.MaxEnergy.Value * 0.19f;
        rover.RealEnergy.Value *= 0.9f;
        Assert.True(run.Host.StepUntil(() => played.Contains(clip)));
        Assert.Equal(wait, App.Time.Now - start, 0.02);

        run.Host.StepSeconds(6);
        Assert.Single(played, clip);
        Assert.Single(Sound.LiveHandles);
        rover.Refuel(rover.Object);
        run.Host.StepSeconds(0.3);
        Assert.Empty(Sound.LiveHandles);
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
            var race = Fall(run, "terra_turbine_basic").Hold(RaceInput.Boost, 1);
            Assert.InRange(LoudnessOf(run), 0.1f, 0.5f);

            end(race);
            run.Host.StepSeconds(1.5);
            Assert.True(LoudnessOf(run) == 0, $"End {index} leaves it on.");
        }
    }

    [Fact]
    public void A_propeller_is_heard_as_long_and_as_loud_as_its_blade_turns()
    {
        using var run = new TestRun();
        var race = Fall(run, "acid_propeller").Hold(RaceInput.Boost, 1);
        Assert.Equal(0, LoudnessOf(run));
        race.Hold(RaceInput.Gas, 2);
        var full = LoudnessOf(run);
        Assert.InRange(full, 0.05f, 0.3f);

        race.Hold(RaceInput.None, 1);
        Assert.InRange(LoudnessOf(run), 0.01f, full * 0.7f);
        race.Hold(RaceInput.None, 2);
        Assert.Equal(0, LoudnessOf(run));

        race.Hold(RaceInput.Brake, 1).Part("acid_propeller_1").BringDamageToPart(9999);
        race.Hold(RaceInput.Brake, 2);
        Assert.Equal(0, LoudnessOf(run));
    }

    [Fact]
    public void The_world_is_heard_from_where_it_is_seen()
    {
        using var run = RunningGame.Start();
        run.WaitFor(GameModeState.WAITING_RUN);
        run.DriveToFinish();
        Assert.InRange(Vector2.Distance(App.Audio.Listener, RoverBlackBox.Instance!.BlackBoxRigidbody.Position), 0, 20);
    }

    static TestRace StartRace(TestRun run) => new(run.Host, RoverDesigns.Load("courier"), new("road", [new(-10, 0), new(900, 0)], 900));

    /// <summary>Where nothing but its booster is heard.</summary>
    static TestRace Fall(TestRun run, string booster) => new(run.Host,
        TestDesign.Of(("terra_cockpit_basic", 0, 0), ("terra_battery_basic", 0.5f, -1.5f), (booster, -0.5f, -1.5f)),
        new("abyss", [new(-10, -9000), new(9000, -9000)], 9000));

    static float LoudnessOf(TestRun run)
    {
        var heard = run.Host.RecordSound();
        run.Host.StepSeconds(0.5);
        return heard.Samples.Max(sample => Math.Abs(sample.X));
    }

    static List<AudioClipsEnum> Listen()
    {
        var played = new List<AudioClipsEnum>();
        Sound.Played += played.Add;
        return played;
    }

    static bool IsHeard(TestRun run, string group)
    {
        var heard = run.Host.RecordSound(group);
        run.Host.Step(3);
        return heard.Samples.Any(sample => sample != Vector2.Zero);
    }
}
