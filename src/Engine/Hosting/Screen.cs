using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>The window's inside, in pixels.</summary>
public sealed class Screen(Vector2 size)
{
    /// <summary>Raised when the size has changed.</summary>
    public event Action? Resized;

    public Vector2 Size { get; private set; } = size;

    /// <summary>The part that no notch or rounded corner covers, from the lower left corner.</summary>
    public Bounds SafeArea { get; private set; } = new(Vector2.Zero, size);

    /// <summary>A size without width or height, as a minimised window has, is ignored.</summary>
    public void Resize(Vector2 newSize, Bounds? safeArea = null)
    {
        if (newSize.X <= 0 || newSize.Y <= 0) return;
        var area = safeArea ?? new(Vector2.Zero, newSize);
        if (newSize == Size && area == SafeArea) return;
        Size = newSize;
        SafeArea = area;
        foreach (var follow in Delegate.EnumerateInvocationList(Resized))
        {
            try { follow(); }
            catch (Exception error) { App.Log.Error($"Something can't follow the screen's size: {error}"); }
        }
    }
}
