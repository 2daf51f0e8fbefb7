using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>The canvases with their pointer and layout.</summary>
public sealed class Interface
{
    readonly List<Canvas> canvases = [];
    readonly GraphicList graphics = new();
    readonly PointerSystem pointers = new();

    /// <summary>The control that was pressed last; it hears the keyboard.</summary>
    public Control? Selected { get; set; }

    /// <summary>The graphics that the pointer can hit at a screen point, topmost first.</summary>
    public void HitsAt(Vector2 screenPoint, List<Graphic> hits)
    {
        hits.Clear();
        graphics.Refresh(canvases, ScreenArea);
        graphics.HitsAt(screenPoint, hits);
    }

    internal void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        MarkChanged();
    }

    internal void Remove(Canvas canvas)
    {
        canvases.Remove(canvas);
        MarkChanged();
    }

    /// <summary>Says that canvases came, went or changed their order.</summary>
    internal void MarkChanged() => graphics.MarkChanged();

    internal void HandleInput() => pointers.Advance();

    internal void Layout() { }

    /// <summary>Adds every canvas in screen pixels from the lower left corner.</summary>
    internal void Draw(DrawList list)
    {
        graphics.Refresh(canvases, ScreenArea);
        graphics.Draw(list, new(null));
    }

    static Bounds ScreenArea => new(Vector2.Zero, App.Screen.Size);
}
