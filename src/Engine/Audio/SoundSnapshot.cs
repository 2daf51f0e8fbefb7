namespace Dunetrekka.Engine;

/// <summary>Levels of the sound groups that belong to a situation, such as a paused game. Groups it doesn't name play at 1.</summary>
public sealed record SoundSnapshot(params (string Group, float Level)[] Levels);
