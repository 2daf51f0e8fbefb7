using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Turns in degrees, counter-clockwise.</summary>
public static class Angle
{
    public static float ToRadians(float degrees) => degrees * (MathF.PI / 180);

    public static float ToDegrees(float radians) => radians * (180 / MathF.PI);

    /// <summary>The angle as a turn from 0 up to 360.</summary>
    public static float Positive(float degrees)
    {
        var turn = degrees % 360;
        if (turn < 0) turn += 360;
        return turn < 360 ? turn : 0;
    }

    /// <summary>The shortest way from one turn to another, from −180 to 180.</summary>
    public static float Between(float from, float to)
    {
        var way = Positive(to - from);
        return way > 180 ? way - 360 : way;
    }

    /// <summary>The turn of a direction.</summary>
    public static float Of(Vector2 direction) => ToDegrees(MathF.Atan2(direction.Y, direction.X));

    public static Vector2 Direction(float degrees) => new(MathF.Cos(ToRadians(degrees)), MathF.Sin(ToRadians(degrees)));

    public static Vector2 Rotate(Vector2 vector, float degrees)
    {
        var direction = Direction(degrees);
        return new(vector.X * direction.X - vector.Y * direction.Y, vector.X * direction.Y + vector.Y * direction.X);
    }
}
