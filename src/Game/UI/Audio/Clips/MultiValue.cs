namespace Dunetrekka.Game;

/// <summary>The variants of one sound.</summary>
/// <param name="Files">Their names in content/sounds, without the ending.</param>
public sealed record MultiValue(IReadOnlyList<string> Files, float Volume = 1)
{
    int prevValue = -1;

    public IReadOnlyList<Sound> AudioList => field ??= [.. Files.Select(App.Audio.Sound)];

    /// <summary>Any variant, but never the same twice in a row.</summary>
    public Sound GetClip()
    {
        if (AudioList.Count == 1) return AudioList[0];
        var drawn = prevValue;
        while (drawn == prevValue) drawn = AudioManager.Instance.Random.Next(AudioList.Count);
        return AudioList[prevValue = drawn];
    }
}
