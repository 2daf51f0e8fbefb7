namespace Dunetrekka.Engine;

/// <summary>The canvases with their pointer and layout.</summary>
public sealed class Interface
{
    internal void HandleInput() { }

    internal void Layout() { }
}
