using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// Pixel code for things that the four effect values can't express, with its own uniform values.
/// Each instance is drawn in batches of its own.
/// </summary>
public sealed class Shader(string name, string pixelCode, int valueCount = 0, int textureCount = 0)
{
    /// <summary>Pixel code to put before main where stains or crumbs are wanted: noise(point), from 0 to 1 and smooth.</summary>
    public const string Noise = """
        float hash(vec2 cell) { return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453); }

        float noise(vec2 point)
        {
            vec2 cell = floor(point), part = smoothstep(0.0, 1.0, fract(point));
            return mix(
                mix(hash(cell), hash(cell + vec2(1, 0)), part.x),
                mix(hash(cell + vec2(0, 1)), hash(cell + vec2(1, 1)), part.x), part.y);
        }

        """;

    public string Name => name;

    /// <summary>
    /// GLSL main function. It sees uv, tint (premultiplied), fx (the effect values), texture0, textureSize in pixels, the array
    /// values, picture(): the texture's colour at uv, white without a texture, and texture1, texture2 …: the further textures.
    /// </summary>
    public string PixelCode => pixelCode;

    public Vector4[] Values { get; } = new Vector4[valueCount];

    /// <summary>Further textures beside the one that is drawn; none is white.</summary>
    public Texture?[] Textures { get; } = new Texture?[textureCount];

    /// <summary>Lights what lies below instead of covering it.</summary>
    internal bool IsLight { get; init; }

    /// <summary>A shader with the same code, and with values and textures of its own.</summary>
    public Shader Copy() => new(name, pixelCode, valueCount, textureCount);
}
