using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace Dunetrekka.Engine;

/// <summary>
/// A shader for the graphics card, made from GLSL text: the container that the library reads is written in memory.
/// All uniforms are four numbers wide. Its parameters: two rows of the view, the texture and its size, the values, further textures.
/// </summary>
sealed class PixelProgram : IDisposable
{
    const string VertexCode = """
        #version 120
        attribute vec2 aPosition; attribute vec2 aTexture; attribute vec4 aTint; attribute vec4 aEffects;
        uniform vec4 posFixup;
        uniform vec4 vs_uniforms_vec4[2];
        varying vec2 uv; varying vec4 tint; varying vec4 fx;
        void main()
        {
            vec4 position = vec4(aPosition, 1.0, 0.0);
            gl_Position = vec4(dot(position, vs_uniforms_vec4[0]), dot(position, vs_uniforms_vec4[1]), 0.0, 1.0);
            gl_Position.y *= posFixup.y;
            gl_Position.xy += posFixup.zw;
            uv = aTexture; tint = aTint; fx = aEffects;
        }
        """;

    const int FirstValue = 4;

    readonly Effect effect;
    readonly EffectParameter rowX, rowY, size, texture;
    readonly EffectParameter[] values, textures;
    readonly EffectPass pass;

    public PixelProgram(GraphicsDevice device, string pixelCode, int valueCount, int textureCount)
    {
        effect = new(device, Container(PixelCode(pixelCode, valueCount, textureCount), valueCount, textureCount));
        pass = effect.CurrentTechnique.Passes[0];
        (rowX, rowY) = (effect.Parameters[0], effect.Parameters[1]);
        texture = effect.Parameters[2];
        size = effect.Parameters[3];
        values = [.. effect.Parameters.Skip(FirstValue).Take(valueCount)];
        textures = [.. effect.Parameters.Skip(FirstValue + valueCount)];
    }

    public void SetView(System.Numerics.Matrix3x2 toClip)
    {
        rowX.SetValue(new Microsoft.Xna.Framework.Vector4(toClip.M11, toClip.M21, toClip.M31, 0));
        rowY.SetValue(new Microsoft.Xna.Framework.Vector4(toClip.M12, toClip.M22, toClip.M32, 0));
    }

    public void SetValues(System.Numerics.Vector4[] newValues)
    {
        for (var i = 0; i < values.Length; i++) values[i].SetValue(newValues[i]);
    }

    public void SetTexture(int index, Texture2D picture) => textures[index].SetValue(picture);

    public void Apply(Texture2D picture)
    {
        texture.SetValue(picture);
        size.SetValue(new Microsoft.Xna.Framework.Vector4(picture.Width, picture.Height, 0, 0));
        pass.Apply();
    }

    public void Dispose() => effect.Dispose();

    static string PixelCode(string main, int valueCount, int textureCount) => $$"""
        #version 120
        varying vec2 uv; varying vec4 tint; varying vec4 fx;
        uniform sampler2D ps_s0;
        {{string.Concat(Enumerable.Range(1, textureCount).Select(i => $"uniform sampler2D ps_s{i};\n#define texture{i} ps_s{i}\n"))}}
        uniform vec4 ps_uniforms_vec4[{{valueCount + 1}}];
        #define texture0 ps_s0
        #define values ps_uniforms_vec4
        #define textureSize ps_uniforms_vec4[{{valueCount}}].xy
        vec4 picture() { vec4 texel = texture2D(texture0, uv); return uv.x < -500.0 ? vec4(1.0) : texel; }
        {{main}}
        """;

    static byte[] Container(string pixelCode, int valueCount, int textureCount)
    {
        const byte FormatVersion = 10, OpenGl = 0;
        var firstTexture = FirstValue + valueCount;
        var bytes = new MemoryStream();
        var to = new BinaryWriter(bytes);
        to.Write("MGFX"u8);
        to.Write(FormatVersion);
        to.Write(OpenGl);
        to.Write(pixelCode.GetHashCode());

        to.Write(2);
        WriteUniforms("vs_uniforms_vec4", [0, 1]);
        WriteUniforms("ps_uniforms_vec4", [.. Enumerable.Range(FirstValue, valueCount), 3]);

        to.Write(2);
        WriteCode(VertexCode, isVertexCode: true);
        to.Write((byte)4);
        WriteAttribute("aPosition", VertexElementUsage.Position, 0);
        WriteAttribute("aTexture", VertexElementUsage.TextureCoordinate, 0);
        WriteAttribute("aTint", VertexElementUsage.Color, 0);
        WriteAttribute("aEffects", VertexElementUsage.TextureCoordinate, 1);
        WriteCode(pixelCode, isVertexCode: false);
        to.Write((byte)0);

        to.Write(firstTexture + textureCount);
        for (var i = 0; i < firstTexture + textureCount; i++) WriteParameter(isTexture: i == 2 || i >= firstTexture);

        to.Write(1); // one technique with one pass: vertex code 0, pixel code 1, no states of its own
        to.Write("");
        to.Write(0);
        to.Write(1);
        to.Write("");
        to.Write(0);
        to.Write(0);
        to.Write(1);
        for (var i = 0; i < 3; i++) to.Write(false);
        to.Write("MGFX"u8);
        return bytes.ToArray();

        void WriteUniforms(string name, int[] parameters)
        {
            to.Write(name);
            to.Write((short)(parameters.Length * 16));
            to.Write(parameters.Length);
            for (var i = 0; i < parameters.Length; i++)
            {
                to.Write(parameters[i]);
                to.Write((ushort)(i * 16));
            }
        }

        void WriteCode(string source, bool isVertexCode)
        {
            var code = Encoding.ASCII.GetBytes(source);
            to.Write(isVertexCode);
            to.Write(code.Length);
            to.Write(code);
            to.Write((byte)(isVertexCode ? 0 : 1 + textureCount));
            for (var i = 0; !isVertexCode && i <= textureCount; i++) WriteSampler(i);
            to.Write((byte)1);
            to.Write((byte)(isVertexCode ? 0 : 1)); // its uniforms
        }

        void WriteSampler(int slot)
        {
            to.Write((byte)0); // for a flat texture
            to.Write((byte)slot);
            to.Write((byte)slot);
            to.Write(false);
            to.Write($"ps_s{slot}");
            to.Write((byte)(slot == 0 ? 2 : firstTexture + slot - 1));
        }

        void WriteAttribute(string name, VertexElementUsage usage, byte index)
        {
            to.Write(name);
            to.Write((byte)usage);
            to.Write(index);
            to.Write((short)0);
        }

        void WriteParameter(bool isTexture)
        {
            to.Write((byte)(isTexture ? EffectParameterClass.Object : EffectParameterClass.Vector));
            to.Write((byte)(isTexture ? EffectParameterType.Texture2D : EffectParameterType.Single));
            to.Write("");
            to.Write("");
            to.Write(0);
            to.Write((byte)(isTexture ? 0 : 1));
            to.Write((byte)(isTexture ? 0 : 4));
            to.Write(0);
            to.Write(0);
            if (isTexture) return;
            for (var i = 0; i < 4; i++) to.Write(0f);
        }
    }
}
