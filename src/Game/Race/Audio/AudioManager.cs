/*
 * Turns clip ids into sound files and plays them, once or as a loop. One-shot effects and loops
 * share the same lookup, so an id without a file stays silent instead of failing. The manager also
 * creates the background and engine controllers on its own object, and blends volumes for pauses
 * and the result screen.
 */
using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Plays the sounds of the game.</summary>
public sealed class AudioManager : MBSingleton<AudioManager>
{
    const float SnapshotSeconds = 0.1f;

    public BackgroundAudioController BackgroundController { get; private set; } = null!;

    public EngineAudioController EngineAudioController { get; private set; } = null!;

    /// <summary>Turns down what doesn't belong to the moment.</summary>
    public void SetSnapshot(SnapshotTypes snapType)
    {
        var sfx = nameof(AudioClipTypes.Sfx);
        // Any other snapshot passes an empty mix, which names no volume to turn down.
        App.Audio.Blend(snapType switch
        {
            SnapshotTypes.Pause => new((sfx, 0)),
            SnapshotTypes.RaceStatsScreen => new((sfx, 0.3f)),
            _ => new(),
        }, SnapshotSeconds);
    }

    public void PlayAudioEffect(AudioClipTypes type, AudioClipsEnum clipId, float volume = 1, Vector2? position = null)
    {
        if (Find(clipId) is { } sound) App.Audio.Play(sound, type.ToString(), volume, position);
    }

    /// <summary>A sound that goes on until it is stopped; silent at first.</summary>
    public Voice? Loop(AudioClipTypes type, AudioClipsEnum clipId) =>
        Find(clipId) is { } sound ? new(App.Audio.Sound(sound), type.ToString()) { Loop = true } : null;

    protected override void OnCreated()
    {
        BackgroundController = Object.Add<BackgroundAudioController>();
        EngineAudioController = Object.Add<EngineAudioController>();
    }

    /// <summary>
    /// For example, LevelFinishStars_1 looks for sounds/levelfinishstars_1.wav; without that file
    /// the result is null.
    /// </summary>
    static string? Find(AudioClipsEnum clipId) =>
        clipId.ToString().ToLowerInvariant() is var name && App.Assets.Exists($"sounds/{name}.wav") ? name : null;
}
