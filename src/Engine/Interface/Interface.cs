using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>The canvases with their pointer and layout.</summary>
public sealed class Interface
{
    readonly List<Canvas> canvases = [];
    readonly GraphicList graphics = new();
    readonly LayoutPass layout = new();
    readonly PointerSystem pointers = new();
    readonly PressRun enterStrokes = new();

    /// <summary>The control that was pressed last; it hears the keyboard.</summary>
    public Control? Selected { get; set; }

    /// <summary>Since when the screen has been as it is; see <see cref="MarkScreenChanged"/>.</summary>
    internal double ScreenSince { get; private set; } = double.NegativeInfinity;

    /// <summary>The graphics that the pointer can hit at a screen point, topmost first.</summary>
    public void HitsAt(Vector2 screenPoint, List<Graphic> hits)
    {
        hits.Clear();
        graphics.Refresh(canvases, ScreenArea);
        graphics.HitsAt(screenPoint, hits);
    }

    /// <summary>Lays out everything that has changed now, for code that reads places and sizes before the frame ends.</summary>
    public void LayOutNow() => layout.Run();

    /// <summary>Lays out one subtree now, whether it has changed or not.</summary>
    public void LayOutNow(Rect subtree) => layout.Run(subtree);

    /// <summary>
    /// Says that a click means something else from now on. Those that were still aimed at what was there before are ignored. What newly
    /// comes to lie under a double click is seen to without it.
    /// </summary>
    public void MarkScreenChanged() => ScreenSince = App.Time.RealNow;

    /// <summary>
    /// Whether Enter was struck for this button, and not in haste for something before it. Strokes that go on press no other one, nor this
    /// one again, as nobody has read what it would cost next.
    /// </summary>
    public bool TakeEnterFor(WaryButton button)
    {
        var isMeant = enterStrokes.HasRead(button);
        if (isMeant) enterStrokes.Spend();
        return isMeant;
    }

    internal void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        canvases.Sort(static (a, b) => a.Serial.CompareTo(b.Serial));
        MarkChanged();
    }

    internal void Remove(Canvas canvas)
    {
        canvases.Remove(canvas);
        MarkChanged();
    }

    /// <summary>Says that canvases came, went or changed their order.</summary>
    internal void MarkChanged() => graphics.MarkChanged();

    internal void MarkLayoutChanged(Rect rect) => layout.Mark(rect);

    internal void HandleInput()
    {
        if (App.Input.Raw(Key.Enter).WentDown) enterStrokes.Add();
        pointers.Advance();
    }

    /// <summary>Adds every canvas in screen pixels from the lower left corner.</summary>
    /// <returns>Whether they hide the whole world.</returns>
    internal bool Draw(DrawList list)
    {
        graphics.Refresh(canvases, ScreenArea);
        return graphics.Draw(list, ScreenArea);
    }

    static Bounds ScreenArea => new(Vector2.Zero, App.Screen.Size);
}
