namespace Dunetrekka.Engine;

/// <summary>Particles that come at once, some seconds after the system began to play.</summary>
public readonly record struct Burst(int Count, float After = 0);
