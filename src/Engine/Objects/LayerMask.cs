namespace Dunetrekka.Engine;

/// <summary>Bit sets of object layers.</summary>
public static class LayerMask
{
    public const uint All = uint.MaxValue;

    public static uint Of(params ReadOnlySpan<int> layers)
    {
        var mask = 0u;
        foreach (var layer in layers) mask |= 1u << layer;
        return mask;
    }

    public static bool Includes(this uint mask, int layer) => (mask >> layer & 1) != 0;
}
