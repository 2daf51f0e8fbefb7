using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Dunetrekka.Engine;

/// <summary>Draws finished lists with the graphics card.</summary>
sealed class Painter : IDisposable
{
    static readonly VertexDeclaration VertexFormat = new(
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new(8, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new(16, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new(20, VertexElementFormat.Vector4, VertexElementUsage.TextureCoordinate, 1));

    readonly GraphicsDevice device;
    readonly CardTextures textures;
    readonly CardStates states;
    readonly PixelProgram plainSprites;
    PixelProgram? spritesWithEffects;
    readonly Dictionary<string, PixelProgram> programs = [];
    DynamicVertexBuffer? vertices;
    DynamicIndexBuffer? indices;

    public Painter(GraphicsDevice device)
    {
        this.device = device;
        textures = new(device);
        states = new(device);
        plainSprites = new(device, SpriteShader.PlainCode, 0, 0);
    }

    /// <param name="saveAs">A PNG file for the finished picture.</param>
    public void Paint(DrawList list, string? saveAs)
    {
        Upload(list);
        UploadTextures(list);
        var screen = Letterbox.Of(device);
        var isScreenClear = false;
        if (screen.Height < device.PresentationParameters.BackBufferHeight) states.ClearBars();
        foreach (var pass in list.Passes)
        {
            var isScreen = pass.Target is null;
            device.SetRenderTarget(isScreen ? null : textures.Target(pass.Target!));
            if (isScreen) device.Viewport = screen;
            states.Clear(pass.Background ?? (isScreen && !isScreenClear ? Color.Black : null), HasMasks(list, pass));
            isScreenClear |= isScreen;

            device.SetVertexBuffer(vertices);
            device.Indices = indices;
            for (var i = 0; i < pass.BatchCount; i++) Draw(list.Batches[pass.FirstBatch + i], pass);
        }
        device.SetRenderTarget(null);
        if (saveAs is not null) Capture.Save(device, saveAs);
    }

    public void Upload(Texture texture) => textures.Get(texture);

    public void Dispose()
    {
        foreach (var program in programs.Values) program.Dispose();
        plainSprites.Dispose();
        spritesWithEffects?.Dispose();
        textures.Dispose();
        vertices?.Dispose();
        indices?.Dispose();
    }

    static bool HasMasks(DrawList list, in Pass pass)
    {
        for (var i = 0; i < pass.BatchCount; i++)
            if (list.Batches[pass.FirstBatch + i].State.Stencil != StencilUse.None) return true;
        return false;
    }

    void Upload(DrawList list)
    {
        var (newVertices, newIndices) = (list.Vertices, list.Indices);
        if (newIndices.Count == 0) return;
        if (vertices is null || vertices.VertexCount < newVertices.Count)
        {
            vertices?.Dispose();
            vertices = new(device, VertexFormat, newVertices.Array!.Length, BufferUsage.WriteOnly);
        }
        if (indices is null || indices.IndexCount < newIndices.Count)
        {
            indices?.Dispose();
            indices = new(device, IndexElementSize.ThirtyTwoBits, newIndices.Array!.Length, BufferUsage.WriteOnly);
        }
        vertices.SetData(newVertices.Array, 0, newVertices.Count, SetDataOptions.Discard);
        indices.SetData(newIndices.Array, 0, newIndices.Count, SetDataOptions.Discard);
    }

    /// <summary>Before the first pass: within one, the card can't make a target, and takes new pixels only when it has finished.</summary>
    void UploadTextures(DrawList list)
    {
        foreach (var batch in list.Batches)
        {
            textures.Get(batch.State.Texture);
            foreach (var texture in batch.State.Shader?.Textures ?? []) textures.Get(texture);
        }
    }

    void Draw(in Batch batch, in Pass pass)
    {
        if (!states.Set(batch.State, pass)) return;
        var program = ProgramOf(batch);
        program.SetView(pass.ToClip);
        if (batch.State.Shader is { } shader)
        {
            for (var i = 0; i < shader.Textures.Length; i++) program.SetTexture(i, textures.Get(shader.Textures[i]));
            program.SetValues(shader.Values);
        }
        program.Apply(textures.Get(batch.State.Texture));
        device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, batch.FirstIndex, batch.IndexCount / 3);
    }

    PixelProgram ProgramOf(in Batch batch)
    {
        if (batch.State.Shader is { } shader)
        {
            if (!programs.TryGetValue(shader.PixelCode, out var program))
                programs[shader.PixelCode] = program = new(device, shader.PixelCode, shader.Values.Length, shader.Textures.Length);
            return program;
        }
        var isPlain = !batch.HasEffects && batch.State.Stencil is StencilUse.None or StencilUse.Test;
        return isPlain ? plainSprites : spritesWithEffects ??= new(device, SpriteShader.EffectsCode, 0, 0);
    }
}
