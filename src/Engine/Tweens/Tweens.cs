namespace Dunetrekka.Engine;

/// <summary>All running tweens.</summary>
public sealed class Tweens
{
    internal void Advance() { }
}
