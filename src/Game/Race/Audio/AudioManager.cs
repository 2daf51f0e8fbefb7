using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Plays the sounds of the game.</summary>
public sealed class AudioManager : MBSingleton<AudioManager>
{
    public void PlayAudioEffect(AudioClipTypes type, AudioClipsEnum clipId, float volume = 1, Vector2? position = null)
    {
        if (Find(clipId) is { } sound) App.Audio.Play(sound, type.ToString(), volume, position);
    }

    /// <summary>A sound that goes on until it is stopped; silent at first.</summary>
    public Voice? Loop(AudioClipTypes type, AudioClipsEnum clipId) =>
        Find(clipId) is { } sound ? new(App.Audio.Sound(sound), type.ToString()) { Loop = true } : null;

    static string? Find(AudioClipsEnum clipId) =>
        clipId.ToString().ToLowerInvariant() is var name && App.Assets.Exists($"sounds/{name}.wav") ? name : null;
}
