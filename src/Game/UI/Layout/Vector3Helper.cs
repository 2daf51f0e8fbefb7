using System.Numerics;

namespace Dunetrekka.Game;

public static class Vector3Helper
{
    /// <summary>Takes the two components for the ends of a range.</summary>
    public static float GetRandomBetweenXY(Vector2 vector2) => new FloatRange(vector2.X, vector2.Y).Pick();
}
