using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>
/// Where large graphics let nothing show through, in whole pixels of the screen. What lies behind them isn't drawn: without a
/// graphics card every pixel of every layer takes its time.
/// </summary>
sealed class Covers
{
    /// <summary>Share of the screen from which it pays to cover, or to be cut.</summary>
    const float Large = 0.01f;

    /// <summary>Pixels. The soft rim of a picture that fills the screen is no gap.</summary>
    const float Rim = 3;

    readonly List<Bounds> areas = [];
    readonly List<int> places = [];
    Bounds screen;

    public bool FillScreen { get; private set; }

    public void Clear(Bounds newScreen)
    {
        areas.Clear();
        places.Clear();
        screen = newScreen;
        FillScreen = false;
    }

    public bool IsLarge(Bounds area) => area.Width * area.Height >= screen.Width * screen.Height * Large;

    /// <summary>Adds what a graphic hides, one graphic after the other from front to back.</summary>
    /// <param name="place">Of the graphic; it rises towards the front.</param>
    public void Add(Bounds area, int place)
    {
        var inner = screen.Grow(-Rim);
        area = area.Contains(inner.Min) && area.Contains(inner.Max)
            ? screen
            : new(new(MathF.Ceiling(area.Min.X), MathF.Ceiling(area.Min.Y)), new(MathF.Floor(area.Max.X), MathF.Floor(area.Max.Y)));
        if (area.Width <= 0 || !IsLarge(area) || Hide(area, place)) return;
        areas.Add(area);
        places.Add(place);
        FillScreen |= area == screen;
    }

    public ReadOnlySpan<Bounds> Before(int place)
    {
        var count = 0;
        while (count < places.Count && places[count] > place) count++;
        return CollectionsMarshal.AsSpan(areas)[..count];
    }

    /// <summary>Whether a single cover in front of a place lies over all of an area.</summary>
    public bool Hide(Bounds area, int place)
    {
        foreach (var cover in Before(place))
            if (cover.Contains(area.Min) && cover.Contains(area.Max)) return true;
        return false;
    }
}
