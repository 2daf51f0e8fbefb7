using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Plays the sounds of the game, as far as the player's switches allow. No sound ever fails its caller.</summary>
public sealed class AudioManager : MBSingleton<AudioManager>, IUpdate
{
    public const float SnapshotDefaultTimeToReach = 0.01f;

    const int MostCopies = 4;
    const float NearDistance = 6, FarDistance = 45;

    readonly List<MBAudioClip> handles = [];
    readonly List<(AudioClipsEnum ClipId, Voice Voice)> sounding = [];
    readonly HashSet<AudioClipsEnum> reported = [];
    bool isMusicMute, isEffectsMute;

    /// <summary>An effect begins to sound.</summary>
    public event Action<AudioClipsEnum>? Played;

    public AudioClipsStorage AudioClipsData { get; } = AudioClipsStorage.Load();

    public BackgroundAudioController BackgroundController { get; private set; } = null!;

    public EngineAudioController EngineAudioController { get; private set; } = null!;

    public bool IsMusicMute
    {
        get => isMusicMute;
        set
        {
            isMusicMute = value;
            CoreData.BasicUserProfile?.IsMusicMute = value;
        }
    }

    public bool IsEffectsMute
    {
        get => isEffectsMute;
        set
        {
            isEffectsMute = value;
            CoreData.BasicUserProfile?.IsEffectsMute = value;
        }
    }

    /// <summary>The handles that were given out and have not ended.</summary>
    public IReadOnlyList<AbstractMBAudioClip> LiveHandles => handles;

    /// <summary>Sounds draw their own lots, so that the switches change nothing else in the game.</summary>
    internal Random Random { get; } = new(App.Random.Next());

    /// <summary>Takes the switches from the profile, and has the sounds read before they are needed.</summary>
    public void Init()
    {
        var profile = CoreData.BasicUserProfile;
        isMusicMute = profile?.IsMusicMute ?? false;
        isEffectsMute = profile?.IsEffectsMute ?? false;
        EngineAudioController.IsEngineMute = isEffectsMute;
        foreach (var clipId in AudioClipsData.Clips.Keys) AudioClipsData.GetClip(clipId, 0);
        BackgroundController.PrepareMusic();
    }

    /// <summary>Plays a sound once. With a position it is softer from afar, whatever its channel.</summary>
    public void PlayAudioEffect(AudioClipTypes type, AudioClipsEnum clipId, AudioClipConfig? config = null)
    {
        var how = config ?? new();
        if (MakeVoice(type, clipId, how) is not { } voice) return;
        if (type == AudioClipTypes.Sfx3D && config is null)
            App.Log.Error("PlayAudioEffect: Error, 3d sound Config is null, you'd better assign global position of sound");
        Sound(clipId, voice);
    }

    /// <summary>A sound that waits for its <see cref="AbstractMBAudioClip.Play"/>.</summary>
    public AbstractMBAudioClip PlayEffectWithManualStop(AudioClipTypes type, AudioClipsEnum clipId, Vector2? position = null)
    {
        if (MakeVoice(type, clipId, new()) is not { } voice) return NullMBAudioClip.Null;
        var handle = new MBAudioClip(this, clipId, voice) { GlobalPosition = position };
        List(handle);
        return handle;
    }

    /// <summary>Turns down what doesn't belong to the moment.</summary>
    public void SetSnapshot(SnapshotTypes snapType)
    {
        if (AudioGroups.LevelsOf(snapType) is { } levels) App.Audio.Blend(levels, SnapshotDefaultTimeToReach);
    }

    /// <summary>The player's switches. Sounds that play once come to their end either way.</summary>
    public void SwitchAudioTypeState(VolumeTypes type, bool isMute, bool withSave)
    {
        if (type == VolumeTypes.Music && isMute != IsMusicMute)
        {
            if (withSave) IsMusicMute = isMute;
            BackgroundController.SwitchMusic(isMute);
        }
        else if (type == VolumeTypes.Effects && isMute != IsEffectsMute)
        {
            if (withSave) IsEffectsMute = isMute;
            EngineAudioController.IsEngineMute = isMute;
            foreach (var handle in handles.ToArray()) handle.Stop(smooth: true);
        }
    }

    /// <summary>Silences everything while an ad runs, whatever the switches say.</summary>
    public void SetMute(bool isMute) => App.Audio.Volume = isMute ? 0 : 1;

    public void Update()
    {
        // Whoever hears of one handle's end may stop others.
        for (var i = handles.Count - 1; i >= 0; i = Math.Min(i, handles.Count) - 1) handles[i].Advance();
    }

    internal void List(MBAudioClip handle)
    {
        if (!handles.Contains(handle)) handles.Add(handle);
    }

    internal void Unlist(MBAudioClip handle) => handles.Remove(handle);

    /// <summary>Lets a voice sound. When there are too many copies of a clip, the oldest gives way.</summary>
    internal void Sound(AudioClipsEnum clipId, Voice voice)
    {
        sounding.RemoveAll(static copy => !copy.Voice.IsPlaying);
        for (int i = sounding.Count - 1, copies = 1; i >= 0; i--)
            if (sounding[i].ClipId == clipId && ++copies > MostCopies) sounding[i].Voice.Stop();
        sounding.Add((clipId, voice));
        voice.Play();
        Played?.Invoke(clipId);
    }

    internal void ReportMissing(AudioClipsEnum clipId)
    {
        if (reported.Add(clipId)) App.Log.Info("[AudioManager] AudioClip or AudioSource is null!");
    }

    protected override void OnCreated()
    {
        BackgroundController = Object.Add(new BackgroundAudioController(this));
        EngineAudioController = Object.Add(new EngineAudioController(AudioClipsData));
    }

    Voice? MakeVoice(AudioClipTypes type, AudioClipsEnum clipId, AudioClipConfig config)
    {
        if (clipId == AudioClipsEnum.None || IsEffectsMute) return null;
        var hasChannel = type == AudioClipTypes.Music ? BackgroundController.CurrentSource is not null : Enum.IsDefined(type);
        if (!hasChannel || AudioClipsData.GetClip(clipId, config.ClipListIndex) is not { } clip)
        {
            ReportMissing(clipId);
            return null;
        }
        return new(clip, AudioGroups.Of(type))
        {
            Volume = Math.Min(config.Volume, 1) * AudioClipsData.Clips[clipId].Volume,
            Position = config.GlobalPosition,
            NearDistance = NearDistance,
            FarDistance = FarDistance,
        };
    }
}

/// <summary>What the player can switch off.</summary>
public enum VolumeTypes
{
    Music = 0,
    Effects = 1,
}
