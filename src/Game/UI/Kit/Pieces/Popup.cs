using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A framed window over a darkened screen. It is as large as on a stage, and shrinks where the screen has no room for it.</summary>
public sealed class Popup(Image frame, Rect body, Sign title) : Component, IBeforeDraw
{
    /// <summary>Room for what hangs over the frame, such as the close button.</summary>
    static readonly Vector2 Clearance = new(48);

    /// <summary>The window without the darkness around it.</summary>
    public Image Frame => frame;

    /// <summary>The room for the content.</summary>
    public Rect Body => body;

    public CustomButton? CloseButton { get; init; }

    public string Title { get => title.Text; set => title.Text = value; }

    /// <summary>The scale of the frame belongs to animations, so the darkness shrinks, and is made larger to make up for it.</summary>
    public void BeforeDraw()
    {
        var room = Object.Parent!.Rect!.Size;
        var fit = room / (frame.Rect.Size + Clearance);
        var scale = Math.Min(Math.Min(1, room.Y / Stage.Height), Math.Min(fit.X, fit.Y));
        if (scale > 0)
        {
            Object.LocalScale = new(scale);
            Object.Rect!.Size = room / scale;
        }
    }
}
