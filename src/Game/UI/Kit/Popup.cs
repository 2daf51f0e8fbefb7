namespace Dunetrekka.Game;

/// <summary>A framed window over a darkened screen.</summary>
public sealed class Popup(Image frame, Rect body, Sign title) : Component
{
    /// <summary>The window without the darkness around it.</summary>
    public Image Frame => frame;

    /// <summary>The room for the content.</summary>
    public Rect Body => body;

    public string Title { get => title.Text; set => title.Text = value; }
}
