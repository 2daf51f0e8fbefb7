namespace Dunetrekka.Engine;

/// <summary>Colours that run into each other, at places in rising order; even before the first and after the last.</summary>
public sealed class Gradient(params (float Place, Color Color)[] keys)
{
    public IReadOnlyList<(float Place, Color Color)> Keys => keys;

    public Color At(float place)
    {
        if (place <= keys[0].Place) return keys[0].Color;
        if (place >= keys[^1].Place) return keys[^1].Color;

        var next = 1;
        while (keys[next].Place <= place) next++;
        var (a, b) = (keys[next - 1], keys[next]);
        return Color.Lerp(a.Color, b.Color, (place - a.Place) / (b.Place - a.Place));
    }
}
