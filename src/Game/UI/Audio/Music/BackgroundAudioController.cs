namespace Dunetrekka.Game;

/// <summary>Plays the music of the moment, one piece at a time.</summary>
public sealed class BackgroundAudioController(AudioManager manager) : Component
{
    public const float BackgroundFadeInTime = 0.5f;
    public const float OnFailBackgroundPitch = 0.3f, OnFailBackgroundPitchFadeInTime = 2.5f, OnFailBackgroundPitchFadeOutTime = 1.5f;

    Tween? fadeIn, pitchChange;
    float fullVolume;
    Sound[] prepared = [];

    /// <summary>The piece that plays; none before the first one, and in a race that has no music.</summary>
    public Voice? CurrentSource { get; private set; }

    public BackgroundType CurrentBackgroundState { get; private set; }

    static MusicTrack? RaceTrack => MusicTrack.Of(CoreData.BasicUserProgress?.CurrentMission.Location?.Biome);

    public void SetBackgroundState(BackgroundType newBackgroundState)
    {
        if (newBackgroundState == BackgroundType.Constructor) newBackgroundState = BackgroundType.Menu;
        if (newBackgroundState == CurrentBackgroundState) return;
        CurrentBackgroundState = newBackgroundState;
        StopMusic();
        PrepareMusic();
        if (newBackgroundState == BackgroundType.None) return;
        StartTrack(newBackgroundState switch
        {
            BackgroundType.Menu => MusicTrack.Menu,
            BackgroundType.XmasRoulette => MusicTrack.Roulette,
            _ => RaceTrack,
        });
    }

    /// <summary>Has the pieces of the menu and of the current planet decoded. Any other goes when it has ended.</summary>
    public void PrepareMusic()
    {
        MusicTrack?[] tracks = manager.IsMusicMute ? [] : [MusicTrack.Menu, RaceTrack];
        Sound[] wanted = [.. tracks.OfType<MusicTrack>().Select(track => manager.AudioClipsData.GetClip(track.ClipId)).OfType<Sound>()];
        foreach (var piece in wanted) piece.Keep();
        foreach (var piece in prepared) piece.Release();
        prepared = wanted;
    }

    /// <summary>Lets the music sink when a run goes wrong.</summary>
    public void EnableBackgroundPitchEffect() => ChangePitch(OnFailBackgroundPitch, OnFailBackgroundPitchFadeInTime);

    public void DisableBackgroundPitchEffect() => ChangePitch(1, OnFailBackgroundPitchFadeOutTime);

    /// <summary>Music that is switched on plays from its beginning, without fading in.</summary>
    internal void SwitchMusic(bool isMute)
    {
        if (!isMute) PrepareMusic();
        if (CurrentBackgroundState == BackgroundType.None) return;
        StopMusic();
        if (!isMute) CurrentSource?.Play();
    }

    void StopMusic()
    {
        fadeIn?.Kill();
        CurrentSource?.Stop();
        CurrentSource?.Volume = fullVolume;
    }

    void StartTrack(MusicTrack? track)
    {
        pitchChange?.Kill();
        CurrentSource = null;
        if (track is null) return;
        if (manager.AudioClipsData.GetClip(track.ClipId) is not { } clip)
        {
            manager.ReportMissing(track.ClipId);
            return;
        }

        fullVolume = manager.AudioClipsData.Clips[track.ClipId].Volume;
        var source = CurrentSource = new(clip, AudioGroups.Music) { Loop = true, Volume = fullVolume };
        if (manager.IsMusicMute) return;
        source.Time = StartPointOf(track);
        source.Volume = 0;
        source.Play();
        fadeIn = Tween.Value(0, fullVolume, BackgroundFadeInTime, volume => source.Volume = volume).BoundTo(this);
    }

    /// <summary>A new player hears the menu's piece from its beginning.</summary>
    double StartPointOf(MusicTrack track)
    {
        if (track.ClipId != AudioClipsEnum.MusicMenu || PlayerPrefsHelper.HasPlayerPrefs(PrefsPresets.IsFirstMenuAudioPlayed))
            return track.StartPoints[manager.Random.Next(track.StartPoints.Count)];
        PlayerPrefsHelper.SetPlayerPrefs(PrefsPresets.IsFirstMenuAudioPlayed, true);
        return 0;
    }

    void ChangePitch(float to, float seconds)
    {
        pitchChange?.Kill();
        if (CurrentSource is not { } source || source.Pitch == to) return;
        pitchChange = Tween.Value(source.Pitch, to, seconds, pitch => source.Pitch = pitch).BoundTo(this);
    }
}
