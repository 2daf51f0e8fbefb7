using static Dunetrekka.Game.AudioClipsEnum;
using static Dunetrekka.Game.AudioClipTypes;

namespace Dunetrekka.Game.Tests.UI.Audio;

public sealed class AudioManagerTests : IDisposable
{
    readonly TestRun run = new(() => CoreData.BasicUserProfile = new());
    readonly List<AudioClipsEnum> played = [];

    public AudioManagerTests()
    {
        Sound.Init();
        Sound.Played += played.Add;
    }

    static AudioManager Sound => AudioManager.Instance;

    public void Dispose() => run.Dispose();

    [Fact]
    public void Every_id_has_its_files_and_every_file_its_id()
    {
        var catalogue = Sound.AudioClipsData;
        Assert.All(Enum.GetValues<AudioClipsEnum>().Except([None]), clip => Assert.NotNull(catalogue.GetClip(clip)));
        Assert.Equal(Enum.GetValues<EngineClipType>(), catalogue.Engine.Keys);
        Assert.Equal(
            App.Assets.List("sounds").Where(path => !path.EndsWith(".json")).Select(path => Path.ChangeExtension(path, null)).Order(),
            catalogue.Clips.Values.Concat(catalogue.Engine.Values).SelectMany(clip => clip.Files).Select(name => $"sounds/{name}")
                .Distinct().Order());
    }

    [Fact]
    public void Every_effect_is_heard_when_it_is_asked_for()
    {
        var heard = run.Host.RecordSound().Samples;
        foreach (var clip in Enum.GetValues<AudioClipsEnum>().Except([None, MusicConstructor, .. MusicTrack.All.Select(track => track.ClipId)]))
        {
            var from = heard.Count;
            var handle = Sound.PlayEffectWithManualStop(AudioClipTypes.Interface, clip).Play();
            run.Host.StepUntil(() => handle.Source is not { IsPlaying: true });
            Assert.True(heard.Skip(from).Any(sample => sample.X > 0.02f), $"{clip} is silent");
        }
    }

    [Fact]
    public void Variants_never_come_twice_in_a_row_and_can_be_chosen()
    {
        var catalogue = Sound.AudioClipsData;
        var drawn = Enumerable.Range(0, 60).Select(_ => catalogue.GetClip(RockFall)).ToArray();
        Assert.DoesNotContain(drawn.Zip(drawn.Skip(1)), pair => pair.First == pair.Second);
        Assert.Equal(3, drawn.Distinct().Count());
        Assert.Equal(["rockfall_1", "rockfall_2", "rockfall_3"], new[] { -2, 1, 7 }.Select(index => catalogue.GetClip(RockFall, index)!.Name));
    }

    [Fact]
    public void What_cannot_be_played_is_told_once_and_fails_nobody()
    {
        var told = new List<string>();
        App.Log.Written += (_, text) => told.Add(text);
        Sound.AudioClipsData.Clips.Remove(LootBox);

        Sound.PlayAudioEffect(AudioClipTypes.Interface, None);
        Sound.PlayAudioEffect(AudioClipTypes.Interface, LootBox);
        Assert.Same(NullMBAudioClip.Null, Sound.PlayEffectWithManualStop(Sfx, LootBox).SetLoop().Play().Stop(smooth: true));

        Assert.Empty(played);
        Assert.Equal(["[AudioManager] AudioClip or AudioSource is null!"], told);
    }

    [Fact]
    public void At_most_four_copies_of_a_clip_sound_at_once()
    {
        var one = PeakOf(() => Sound.PlayAudioEffect(Sfx, PauseEnable, new() { Volume = 0.1f }));
        var many = PeakOf(() =>
        {
            for (var i = 0; i < 9; i++) Sound.PlayAudioEffect(Sfx, PauseEnable, new() { Volume = 0.1f });
        });
        Assert.Equal(4, many / one, 0.01f);
    }

    [Theory]
    [InlineData(AudioClipTypes.Interface, 6, 1)]
    [InlineData(AudioClipTypes.Interface, 46, 0)]
    [InlineData(Sfx3D, 25.5f, 0.25f)]
    public void A_position_makes_any_sound_fade_with_the_distance(AudioClipTypes channel, float distance, float share)
    {
        var near = PeakOf(() => Sound.PlayAudioEffect(AudioClipTypes.Interface, PilotHit));
        Assert.Equal(share, PeakOf(() => Sound.PlayAudioEffect(channel, PilotHit, new() { GlobalPosition = new(0, distance) })) / near, 0.01f);
        Assert.Equal(share, PeakOf(() => Sound.PlayEffectWithManualStop(channel, PilotHit, new(0, distance)).Play()) / near, 0.01f);
    }

    [Theory]
    [InlineData(SnapshotTypes.Pause, AudioClipTypes.Interface, 1)]
    [InlineData(SnapshotTypes.Pause, Sfx, 0)]
    [InlineData(SnapshotTypes.Pause, Sfx3D, 0)]
    [InlineData(SnapshotTypes.RaceStatsScreen, AudioClipTypes.Interface, 1)]
    [InlineData(SnapshotTypes.RaceStatsScreen, Sfx3D, 0.316f)]
    public void Snapshots_lower_effects_but_never_the_interface(SnapshotTypes snapshot, AudioClipTypes channel, float share)
    {
        var full = PeakOf(Play);
        Sound.SetSnapshot(snapshot);
        Assert.Equal(share, PeakOf(Play) / full, 0.01f);

        void Play() => Sound.PlayAudioEffect(channel, PilotHit, new AudioClipConfig());
    }

    [Fact]
    public void A_handle_keeps_its_own_voice_however_long_it_waits_and_leaves_the_list_at_its_end()
    {
        var early = Sound.PlayEffectWithManualStop(AudioClipTypes.Interface, LevelFinishStars_1);
        var ends = 0;
        early.Ended += () => ends++;
        run.Host.StepSeconds(3);
        var other = Sound.PlayEffectWithManualStop(AudioClipTypes.Interface, BoostActive).SetLoop().Play();

        early.Play();
        run.Host.Step(5);
        Assert.True(early.Source!.IsPlaying);
        run.Host.StepSeconds(1);
        Assert.Equal([other], Sound.LiveHandles);

        early.Stop(smooth: false);
        Assert.True(other.Source!.IsPlaying);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_delay_runs_in_game_time_and_a_smooth_stop_in_real_time()
    {
        var handle = Sound.PlayEffectWithManualStop(Sfx, BoostActive).SetLoop();
        var never = Sound.PlayEffectWithManualStop(Sfx, LootBox);
        var ends = 0;
        handle.PlayDelay = 0.5f;
        never.PlayDelay = 0.1f;
        handle.Play().Ended += () => ends++;
        never.Play().Stop(smooth: true);
        App.Time.Scale = 0;
        run.Host.StepSeconds(1);
        App.Time.Scale = 1;
        run.Host.StepSeconds(0.4);
        Assert.Empty(played);
        run.Host.StepSeconds(0.2);
        Assert.Equal([BoostActive], played);

        App.Time.Scale = 0;
        handle.Stop(smooth: true).Stop(smooth: true);
        run.Host.StepSeconds(0.1);
        Assert.Equal((0, 0.5), (ends, Math.Round(handle.Source!.Volume, 2)));
        run.Host.StepSeconds(0.15);
        Assert.Equal((1, false), (ends, handle.Source.IsPlaying));
    }

    [Fact]
    public void Switching_effects_off_ends_the_held_sounds_for_good_and_is_remembered()
    {
        var (held, waiting) = (Sound.PlayEffectWithManualStop(Sfx, BoostActive).SetLoop().Play(), Sound.PlayEffectWithManualStop(Sfx, LootBox));

        Sound.SwitchAudioTypeState(VolumeTypes.Effects, isMute: true, withSave: true);
        waiting.Play();
        Sound.PlayAudioEffect(AudioClipTypes.Interface, BaseClick);
        Assert.Same(NullMBAudioClip.Null, Sound.PlayEffectWithManualStop(Sfx, LootBox));
        run.Host.StepSeconds(0.3);
        Assert.False(held.Source!.IsPlaying);
        Assert.Equal([BoostActive], played);

        run.Restart();
        Sound.Init();
        Assert.Equal((true, false, true), (Sound.IsEffectsMute, Sound.IsMusicMute, Sound.EngineAudioController.IsEngineMute));
    }

    [Fact]
    public void An_ad_silences_everything_until_it_is_over()
    {
        Sound.PlayEffectWithManualStop(AudioClipTypes.Interface, BoostActive).SetLoop().Play();
        Sound.SetMute(true);
        Assert.Equal(0, PeakOf(() => Sound.PlayAudioEffect(AudioClipTypes.Interface, BaseClick)));
        Assert.True(PeakOf(() => Sound.SetMute(false)) > 0.1f);
    }

    [Fact]
    public void The_test_key_rings_only_for_developers()
    {
        Sound.Object.Add<CoinRinger>();
        run.Host.Press(Key.Q, frames: 2);
        Assert.Empty(played);
        DebugOptions.Current.TestSoundKey = true;
        run.Host.Press(Key.Q, frames: 2);
        Assert.Equal([CoinCollectStart, CoinCollectStart], played);
    }

    [Fact]
    public void The_switch_for_vibration_is_off_at_first_and_is_remembered()
    {
        Assert.False(VibrationManager.Instance.IsActive);
        VibrationManager.Instance.IsActive = true;
        run.Restart();
        Assert.True(VibrationManager.Instance.IsActive);
    }

    float PeakOf(Action play)
    {
        run.Host.Step(2);
        var heard = run.Host.RecordSound();
        play();
        run.Host.StepSeconds(0.6);
        return heard.Samples.Max(sample => Math.Abs(sample.X));
    }
}
