namespace Dunetrekka.Engine;

/// <summary>The mixer with all voices.</summary>
public sealed class Audio
{
    internal void Advance() { }
}
