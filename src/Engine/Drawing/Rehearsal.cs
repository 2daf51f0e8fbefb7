using System.Diagnostics;
using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// A driver compiles a shader when it first draws with it, and some do so anew for each kind of texture, mask and target. That takes
/// up to a tenth of a second. A rehearsal draws something unseen in such a way, while a cover is on.
/// A run without a wall clock has no use for it.
/// </summary>
public static class Rehearsal
{
    /// <summary>Sides of a texture as in an atlas, and of one of any other size: drivers tell them apart.</summary>
    const int PowerOfTwo = 4, Odd = 3;

    /// <summary>What comes after so much in a frame waits for the next, so that the cover's picture moves.</summary>
    static readonly TimeSpan LongFrame = TimeSpan.FromMilliseconds(16);

    static readonly PerRun<HashSet<(string Code, string Textures)>> rehearsed = new(() => []);
    static readonly PerRun<(int Frame, long Start)> latest = new(default((int, long)));

    /// <summary>All ordinary ways to draw a sprite.</summary>
    public static async Task OfSprites()
    {
        if (!App.Platform.HasWallClock) return;
        using Texture page = new(PowerOfTwo, PowerOfTwo), alone = new(Odd, Odd), pattern = new(Odd, Odd) { Repeats = true };
        using var target = new Texture(Odd, Odd, isTarget: true);
        foreach (var effects in new Effects[] { default, new(Flash: 1) })
        {
            foreach (var texture in new[] { page, alone, pattern }) await Draw(new(texture), effects);
            await Draw(new(page, Stencil: StencilUse.Test, Mask: 1), effects);
        }
        await Draw(new(page, Stencil: StencilUse.Write, Mask: 1));
        await Draw(new(page), target: target);
        await Draw(new(pattern), target: target);
    }

    /// <summary>Draws as many batches as the fullest window has: a software renderer takes fresh memory for each.</summary>
    public static void OfManyBatches()
    {
        const int Count = 250;
        if (!App.Platform.HasWallClock) return;
        using Texture one = new(PowerOfTwo, PowerOfTwo), other = new(PowerOfTwo, PowerOfTwo);
        Show(Enumerable.Range(0, Count).Select(i => new DrawState(i % 2 == 0 ? one : other)));
    }

    /// <summary>Once in a run: a lamp may come on by day.</summary>
    public static async Task OfLights()
    {
        var lights = App.Drawing.Lights;
        if (!App.Platform.HasWallClock || !rehearsed.Value.Add((lights.Shining.Shader!.PixelCode, ""))) return;
        using var target = new Texture(Odd, Odd, isTarget: true);
        await Draw(lights.Shining, target: target);
        await Draw(lights.Laying(target));
    }

    /// <summary>Once in a run for each way. Further textures that the shader lacks yet are taken for what a camera draws.</summary>
    /// <param name="texture">None stands for an atlas.</param>
    public static async Task Of(Shader shader, Texture? texture = null)
    {
        if (!App.Platform.HasWallClock) return;
        using var target = new Texture(Odd, Odd, isTarget: true);
        var copy = shader.Copy();
        for (var i = 0; i < copy.Textures.Length; i++) copy.Textures[i] = shader.Textures[i] ?? target;
        if (rehearsed.Value.Add((shader.PixelCode, string.Concat(copy.Textures.Prepend(texture).Select(KindOf)))))
            await Draw(new(texture, Shader: copy));
    }

    static (bool Repeats, bool IsWidthPow2, bool IsHeightPow2) KindOf(Texture? texture) =>
        texture is null ? (false, true, true) : (texture.Repeats, int.IsPow2(texture.Width), int.IsPow2(texture.Height));

    /// <summary>Other work that would be done anyway when it is first needed.</summary>
    public static Task Of(Action work)
    {
        if (!App.Platform.HasWallClock) return Task.CompletedTask;
        if (latest.Value.Frame != App.Time.Frame) latest.Value = (App.Time.Frame, Stopwatch.GetTimestamp());
        work();
        return Stopwatch.GetElapsedTime(latest.Value.Start) < LongFrame ? Task.CompletedTask : App.Work.NextFrame();
    }

    static Task Draw(DrawState state, Effects effects = default, Texture? target = null) => Of(() => Show([state], effects, target));

    /// <summary>Draws something tiny in each state; the frame's own picture paints over it.</summary>
    static void Show(IEnumerable<DrawState> states, Effects effects = default, Texture? target = null)
    {
        var list = new DrawList();
        foreach (var state in states)
            Quad.Fill(list.Quads(state), new(Vector2.Zero, new(0.01f)), Matrix3x2.Identity, Vector2.Zero, Vector2.One, tint: 0, effects);
        list.EndPass(Matrix3x2.Identity, App.Screen.Size, target);
        App.Platform.Show(list, saveAs: null);
    }
}
