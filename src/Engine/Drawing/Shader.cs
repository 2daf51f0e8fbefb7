using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// Pixel code for things that the four effect values can't express, with its own uniform values.
/// Each instance is drawn in batches of its own.
/// </summary>
public sealed class Shader(string name, string pixelCode, int valueCount = 0)
{
    public string Name => name;

    /// <summary>GLSL main function; sees uv, tint, fx, texture0 and the array values.</summary>
    public string PixelCode => pixelCode;

    public Vector4[] Values { get; } = new Vector4[valueCount];

    /// <summary>The same code with values of its own.</summary>
    public Shader Copy() => new(name, pixelCode, valueCount);
}
