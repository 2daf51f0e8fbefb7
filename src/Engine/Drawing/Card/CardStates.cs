using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Blend = Microsoft.Xna.Framework.Graphics.Blend;

namespace Dunetrekka.Engine;

/// <summary>Blending, clipping and shape masks, as the graphics card wants them.</summary>
sealed class CardStates(GraphicsDevice device)
{
    static readonly RasterizerState Everywhere = new() { CullMode = CullMode.None };
    static readonly RasterizerState Clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    static readonly BlendState Invisible = new() { ColorWriteChannels = ColorWriteChannels.None };

    /// <summary>Grey leaves what lies below as it is, white doubles it.</summary>
    static readonly BlendState Light = new()
    {
        ColorSourceBlend = Blend.DestinationColor, ColorDestinationBlend = Blend.SourceColor,
        AlphaSourceBlend = Blend.Zero, AlphaDestinationBlend = Blend.One,
    };

    readonly Dictionary<(StencilUse, byte), DepthStencilState> masks = [];

    /// <summary>Empties the picture if there is a colour for it, and the shape masks if they are needed.</summary>
    public void Clear(Color? background, bool hasMasks)
    {
        device.RasterizerState = device.Viewport.Y > 0 ? Clipped : Everywhere;
        // Otherwise the clip of the last picture would still cut off the first things in this one.
        device.ScissorRectangle = device.Viewport.Bounds;
        var color = new Microsoft.Xna.Framework.Color { PackedValue = Vertex.Pack(background ?? default) };
        // Masks share their memory with the depth; to spare that would be the slower way.
        var what = (background is null ? 0 : ClearOptions.Target) | (hasMasks ? ClearOptions.Stencil | ClearOptions.DepthBuffer : 0);
        if (what != 0) device.Clear(what, color, 1, 0);
    }

    /// <summary>Blackens the whole window.</summary>
    public void ClearBars()
    {
        device.RasterizerState = Everywhere;
        device.Clear(ClearOptions.Target, Microsoft.Xna.Framework.Color.Black, 1, 0);
    }

    /// <summary>False when the clip leaves nothing to draw.</summary>
    public bool Set(in DrawState state, in Pass pass)
    {
        device.SamplerStates[0] = Sampling(state.Texture, state.IsUnfiltered);
        for (var i = 0; i < state.Shader?.Textures.Length; i++) device.SamplerStates[i + 1] = Sampling(state.Shader.Textures[i]);
        device.BlendState =
            state.Stencil == StencilUse.Shape ? Invisible : state.Shader is { IsLight: true } ? Light : BlendState.AlphaBlend;
        device.DepthStencilState = MaskState(state.Stencil, state.Mask);
        device.RasterizerState = state.Clip is null ? Everywhere : Clipped;
        if (state.Clip is not { } clip) return true;

        var (min, max) = (ToPixel(clip.Min, pass), ToPixel(clip.Max, pass));
        var (left, top, right, bottom) = ((int)min.X, (int)max.Y, (int)max.X, (int)min.Y);
        if (right <= left || bottom <= top) return false;
        device.ScissorRectangle = new(left, device.Viewport.Y + top, right - left, bottom - top);
        return true;
    }

    static SamplerState Sampling(Texture? texture, bool isUnfiltered = false) => texture is { Repeats: true }
        ? isUnfiltered ? SamplerState.PointWrap : SamplerState.LinearWrap
        : isUnfiltered ? SamplerState.PointClamp : SamplerState.LinearClamp;

    /// <summary>A point of the pass in whole pixels from the upper left corner, inside the picture.</summary>
    static Vector2 ToPixel(Vector2 point, in Pass pass)
    {
        var share = Vector2.Transform(point, pass.ToClip) * new Vector2(0.5f, -0.5f) + new Vector2(0.5f);
        return Vector2.Clamp(Vector2.Round(share * pass.PixelSize), Vector2.Zero, pass.PixelSize);
    }

    DepthStencilState MaskState(StencilUse use, byte mask)
    {
        if (use == StencilUse.None) return DepthStencilState.None;
        if (masks.TryGetValue((use, mask), out var state)) return state;
        return masks[(use, mask)] = new()
        {
            DepthBufferEnable = false,
            StencilEnable = true,
            ReferenceStencil = mask,
            StencilFunction = use == StencilUse.Test ? CompareFunction.Equal : CompareFunction.Always,
            StencilPass = use == StencilUse.Test ? StencilOperation.Keep : StencilOperation.Replace,
        };
    }
}
