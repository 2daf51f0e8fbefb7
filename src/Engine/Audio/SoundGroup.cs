namespace Dunetrekka.Engine;

/// <summary>Voices that are turned up and down together.</summary>
public sealed class SoundGroup
{
    float level = 1;
    float wantedLevel = 1;
    float change;

    /// <summary>From 0 to 1; snapshots leave it alone and come on top.</summary>
    public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    internal float Gain => Volume * level;

    internal SoundRecording? Recording { get; set; }

    internal void Blend(float to, float seconds)
    {
        wantedLevel = to;
        change = Math.Abs(to - level) / Math.Max(seconds * Audio.Rate, 1);
    }

    internal void Advance(int samples) => level += Math.Clamp(wantedLevel - level, -change * samples, change * samples);
}

/// <summary>Levels of the sound groups that belong to a situation, such as a paused game. Groups it doesn't name play at 1.</summary>
public sealed record SoundSnapshot(params (string Group, float Level)[] Levels);
