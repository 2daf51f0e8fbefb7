using System.Numerics;
using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector2 position, Vector2 texture, uint tint, Effects effects)
{
    /// <summary>The texture coordinate that stands for white instead of a place in the texture.</summary>
    internal static readonly Vector2 Plain = new(-1000);

    public Vector2 Position = position;
    public Vector2 Texture = texture;

    /// <summary>Premultiplied, see <see cref="Pack"/>.</summary>
    public uint Tint = tint;

    public Effects Effects = effects;

    /// <summary>A colour as the card reads it. An additive colour adds its light to what lies below.</summary>
    public static uint Pack(Color color, bool additive = false)
    {
        var alpha = Math.Clamp(color.A, 0, 1);
        return Byte(color.R * alpha) | Byte(color.G * alpha) << 8 | Byte(color.B * alpha) << 16 | (additive ? 0 : Byte(alpha) << 24);
    }

    static uint Byte(float share) => (uint)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
