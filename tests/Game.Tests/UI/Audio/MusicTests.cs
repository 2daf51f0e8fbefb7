using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.UI.Audio;

/// <summary>Nobody listens here, so nothing is decoded.</summary>
public sealed class MusicTests : IDisposable
{
    readonly TestRun run = new();

    static BackgroundAudioController Music => AudioManager.Instance.BackgroundController;

    static Voice Source => Music.CurrentSource!;

    public void Dispose() => run.Dispose();

    [Fact]
    public void The_menu_begins_at_the_beginning_once_and_then_at_any_section()
    {
        Assert.Equal(0, StartOf(BackgroundType.Menu));
        Assert.Equal([0, 21.33, 42.66, 64, 85.33, 106.66], Enumerable.Range(0, 60).Select(_ => StartOf(BackgroundType.Menu))
            .Distinct().Order());
    }

    [Theory]
    [InlineData("l1_m1", "terra", 4, 128)]
    [InlineData("l2_m1", "sand", 8, 153.6)]
    [InlineData("l3_m1", "ice", 7, 134.4)]
    [InlineData("l4_m1", "cave", 6, 128)]
    [InlineData("l5_m1", "acid", 8, 76 * 4 * 60 / 140.0)]
    [InlineData("l6_m1", "xmas", 6, 105.6)]
    [InlineData("l7_m1", "halloween", 8, 112)]
    public void Every_planet_has_its_piece_and_uses_all_its_start_points(string mission, string piece, int starts, double seconds)
    {
        Workshop.StockMissions();
        CoreData.BasicUserProgress = new(new() { company_missions = [new() { ID = mission }], company_mission_selected = mission });

        Assert.Equal(starts, Enumerable.Range(0, 80).Select(_ => StartOf(BackgroundType.Race)).Distinct().Count());
        Assert.Equal($"music/{piece}", Source.Sound.Name);
        Assert.Equal(seconds, Source.Sound.Length, 1e-6);
    }

    [Fact]
    public void A_piece_fades_in_goes_on_through_the_same_state_and_stops_for_silence()
    {
        Music.SetBackgroundState(BackgroundType.Menu);
        Assert.Equal(0, Source.Volume);
        run.Host.StepSeconds(0.6);
        Music.SetBackgroundState(BackgroundType.Constructor);
        Assert.Equal((BackgroundType.Menu, 1, 0.6), (Music.CurrentBackgroundState, Source.Volume, Math.Round(Source.Time, 2)));

        Music.SetBackgroundState(BackgroundType.None);
        Switch(isMute: true);
        Switch(isMute: false);
        Assert.False(Source.IsPlaying);
    }

    [Fact]
    public void A_race_without_a_piece_stays_silent_even_when_music_is_switched_on()
    {
        Music.SetBackgroundState(BackgroundType.Menu);
        var menu = Source;
        Music.SetBackgroundState(BackgroundType.Race);
        Switch(isMute: true);
        Switch(isMute: false);
        Assert.False(menu.IsPlaying);
        Assert.Null(Music.CurrentSource);
    }

    [Fact]
    public void Music_that_is_switched_on_later_is_at_full_volume_though_a_fade_was_cut_short()
    {
        Music.SetBackgroundState(BackgroundType.Menu);
        run.Host.Step(2);
        Switch(isMute: true);
        Assert.False(Source.IsPlaying);
        Switch(isMute: false);
        run.Host.Step();
        Assert.Equal((true, 1), (Source.IsPlaying, Source.Volume));

        Switch(isMute: true);
        Music.SetBackgroundState(BackgroundType.XmasRoulette);
        Assert.False(Source.IsPlaying);
        Switch(isMute: false);
        Assert.Equal(("music/roulette", true, 1, 0), (Source.Sound.Name, Source.IsPlaying, Source.Volume, Source.Time));
    }

    [Fact]
    public void The_pitch_sinks_and_comes_back_and_a_new_piece_is_in_tune_at_once()
    {
        Music.SetBackgroundState(BackgroundType.Menu);
        Assert.InRange(PitchAfter(Music.EnableBackgroundPitchEffect, 1), 0.4f, 0.9f);
        Assert.Equal(0.3f, PitchAfter(Music.EnableBackgroundPitchEffect, 2.6), 0.001f);
        Assert.Equal(1, PitchAfter(Music.DisableBackgroundPitchEffect, 1.6));

        Music.EnableBackgroundPitchEffect();
        Assert.Equal(1, PitchAfter(Music.DisableBackgroundPitchEffect, 1));
        PitchAfter(Music.EnableBackgroundPitchEffect, 1);
        Assert.Equal(1, PitchAfter(() => Music.SetBackgroundState(BackgroundType.XmasRoulette), 0.1));

        float PitchAfter(Action change, double seconds)
        {
            change();
            run.Host.StepSeconds(seconds);
            return Source.Pitch;
        }
    }

    static void Switch(bool isMute) => AudioManager.Instance.SwitchAudioTypeState(VolumeTypes.Music, isMute, withSave: true);

    static double StartOf(BackgroundType state)
    {
        Music.SetBackgroundState(BackgroundType.None);
        Music.SetBackgroundState(state);
        return Math.Round(Source.Time, 2);
    }
}
