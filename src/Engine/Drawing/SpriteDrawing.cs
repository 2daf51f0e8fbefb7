using System.Numerics;

namespace Dunetrekka.Engine;

public static class SpriteDrawing
{
    /// <summary>Draws a sprite into an area of an object's space.</summary>
    /// <param name="unitsPerMetre">Art units in a unit of that space: what the unstretched edges of a sliced sprite are measured by.</param>
    public static void Add(
        this DrawList list, in DrawState place, Sprite sprite, Bounds area, in Matrix3x2 toWorld, Color color, Effects effects = default,
        SpriteFit fit = SpriteFit.Stretched, float unitsPerMetre = 1) => throw new NotImplementedException();
}
