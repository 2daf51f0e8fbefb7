namespace Dunetrekka.Engine;

/// <summary>Effect values that travel with every vertex, so that differently treated pictures share a batch. All from 0 to 1.</summary>
public readonly record struct Effects(float Flash = 0, float Grey = 0, float Dissolve = 0, float Glow = 0)
{
    internal bool Any => Flash + Grey + Dissolve + Glow > 0;
}
