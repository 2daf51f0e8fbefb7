namespace Dunetrekka.Engine;

/// <summary>Something that can be destroyed while others still hold a reference to it.</summary>
public interface IMortal
{
    bool IsDestroyed { get; }

    event Action? Destroyed;
}
