namespace Dunetrekka.Engine;

/// <summary>The world's rigid bodies.</summary>
public sealed class Physics
{
    internal void Step(float seconds) { }
}
