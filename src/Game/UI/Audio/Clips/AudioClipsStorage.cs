using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>The catalogue of sounds: which files stand behind each id, and how loud they are played.</summary>
public sealed record AudioClipsStorage(Dictionary<AudioClipsEnum, MultiValue> Clips, Dictionary<EngineClipType, MultiValue> Engine)
{
    const string Path = "sounds/catalogue.json";

    /// <summary>Empty when the file is missing or damaged.</summary>
    public static AudioClipsStorage Load()
    {
        try
        {
            return JsonConvert.DeserializeObject<AudioClipsStorage>(App.Assets.Text(Path)) is { Clips: not null, Engine: not null } read
                ? read
                : throw new JsonException("It is incomplete.");
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            App.Log.Error($"The game plays on in silence without {Path}: {error.Message}");
            return new([], []);
        }
    }

    /// <summary>The sound of a clip; none for an id without a file.</summary>
    public Sound? GetClip(AudioClipsEnum clipEnumId, int index = AudioClipConfig.AnyVariant)
    {
        if (Clips.GetValueOrDefault(clipEnumId) is not { Files.Count: > 0 } variants) return null;
        return index == AudioClipConfig.AnyVariant ? variants.GetClip() : variants.AudioList[Math.Clamp(index, 0, variants.Files.Count - 1)];
    }
}

/// <summary>The layers of the engine's sound: low and high, under load and rolling.</summary>
public enum EngineClipType
{
    AccelerationLow = 0,
    AccelerationHigh = 1,
    DecelerationLow = 2,
    DecelerationHigh = 3,
}
