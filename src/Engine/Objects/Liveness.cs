using System.Diagnostics.CodeAnalysis;

namespace Dunetrekka.Engine;

public static class Liveness
{
    /// <summary>True for a thing that exists: neither null nor destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this IMortal? thing) => thing is { IsDestroyed: false };
}
