using Microsoft.Xna.Framework.Graphics;

namespace Dunetrekka.Engine;

/// <summary>A window that is narrower than 4:3 shows what one of 4:3 shows, between two bars.</summary>
static class Letterbox
{
    /// <summary>The part of the window that is the game's screen.</summary>
    public static Viewport Of(GraphicsDevice device)
    {
        var (width, height) = (device.PresentationParameters.BackBufferWidth, device.PresentationParameters.BackBufferHeight);
        var shown = Math.Min(height, (width * 3 + 3) / 4);
        return new(0, (height - shown) / 2, width, shown);
    }
}
