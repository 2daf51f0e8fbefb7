namespace Dunetrekka.Game;

/// <summary>One pair of a frame. A second number follows the key once more: "a0150a080;".</summary>
public readonly record struct ShadowParam(string Key, int Value, int? Second = null);
