namespace Dunetrekka.Engine;

/// <summary>The canvases with their pointer and layout.</summary>
public sealed class Interface
{
    internal void HandleInput() { }

    internal void Layout() { }

    /// <summary>Adds every canvas in screen pixels from the lower left corner.</summary>
    internal void Draw(DrawList list) { }
}
