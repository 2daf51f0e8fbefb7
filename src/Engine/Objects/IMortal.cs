using System.Diagnostics.CodeAnalysis;

namespace Dunetrekka.Engine;

/// <summary>Something that can be destroyed while others still hold a reference to it.</summary>
public interface IMortal
{
    bool IsDestroyed { get; }

    event Action? Destroyed;
}

public static class Liveness
{
    /// <summary>True for a thing that exists: neither null nor destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this IMortal? thing) => thing is { IsDestroyed: false };
}
