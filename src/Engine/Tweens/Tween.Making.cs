using System.Numerics;

namespace Dunetrekka.Engine;

public abstract partial class Tween
{
    /// <summary>Hands every value on the way to a setter.</summary>
    public static ValueTween<float> Value(float from, float to, float seconds, Action<float> set) =>
        new ValueTween<float>(null, set, to, seconds, float.Lerp).StartAt(from);

    public static ValueTween<Vector2> Value(Vector2 from, Vector2 to, float seconds, Action<Vector2> set) =>
        new ValueTween<Vector2>(null, set, to, seconds, Vector2.Lerp).StartAt(from);

    public static ValueTween<Color> Value(Color from, Color to, float seconds, Action<Color> set) =>
        new ValueTween<Color>(null, set, to, seconds, Color.Lerp).StartAt(from);

    /// <summary>Counts in whole numbers.</summary>
    public static ValueTween<int> Count(int from, int to, float seconds, Action<int> set) =>
        new ValueTween<int>(null, set, to, seconds, static (from, to, share) => (int)double.Lerp(from, to, share)).StartAt(from);

    /// <summary>Leads a value from wherever it is when the tween starts.</summary>
    public static ValueTween<float> To(Func<float> get, Action<float> set, float to, float seconds) =>
        new(get, set, to, seconds, float.Lerp);

    public static ValueTween<Vector2> To(Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) =>
        new(get, set, to, seconds, Vector2.Lerp);

    public static ValueTween<Color> To(Func<Color> get, Action<Color> set, Color to, float seconds) =>
        new(get, set, to, seconds, Color.Lerp);

    /// <summary>Leads a value by an amount, counted from wherever it is when the tween starts.</summary>
    public static ValueTween<float> By(Func<float> get, Action<float> set, float by, float seconds) =>
        new(get, set, by, seconds, static (from, by, share) => from + by * share);

    public static ValueTween<Vector2> By(Func<Vector2> get, Action<Vector2> set, Vector2 by, float seconds) =>
        new(get, set, by, seconds, static (from, by, share) => from + by * share);

    /// <summary>Turns by the shortest way.</summary>
    public static ValueTween<float> Turn(Func<float> get, Action<float> set, float to, float seconds) =>
        new(get, set, to, seconds, static (from, to, share) => from + Angle.Between(from, to) * share);

    /// <summary>Knocks a value out by a strength and back, in swings that grow weaker.</summary>
    /// <param name="elasticity">How far it swings past its start on every second swing, from 0 to 1.</param>
    public static ValueTween<Vector2> Punch(
        Func<Vector2> get, Action<Vector2> set, Vector2 strength, float seconds, int swings = 10, float elasticity = 1) =>
        new(get, set, strength, seconds, (from, strength, share) => from + strength * Swing(share, swings, elasticity));

    /// <summary>Jerks a value about and brings it back.</summary>
    /// <param name="perSecond">Jerks a second.</param>
    /// <param name="randomness">Degrees by which each jerk may miss the direction opposite to the last one.</param>
    public static ValueTween<Vector2> Shake(
        Func<Vector2> get, Action<Vector2> set, float seconds, Vector2 strength,
        int perSecond = 10, float randomness = 90, bool fadeOut = true)
    {
        var places = new Vector2[Math.Max(2, (int)(perSecond * seconds)) + 1];
        var angle = App.Random.NextSingle() * 360;
        for (var i = 1; i < places.Length - 1; i++)
        {
            places[i] = Angle.Direction(angle) * (fadeOut ? 1 - (float)i / places.Length : 1);
            angle += 180 + randomness * (App.Random.NextSingle() * 2 - 1);
        }
        return new ValueTween<Vector2>(get, set, strength, seconds, (from, strength, share) => from + strength * Along(places, share))
            .Eased(Ease.Linear);
    }

    static float Swing(float share, int swings, float elasticity)
    {
        var swing = Math.Min((int)(share * swings), swings - 1);
        var height = (1 - (float)swing / swings) * (swing % 2 == 0 ? 1 : -elasticity);
        return MathF.Sin((share * swings - swing) * MathF.PI) * height;
    }

    static Vector2 Along(Vector2[] places, float share)
    {
        var way = Math.Clamp(share, 0, 1) * (places.Length - 1);
        var index = Math.Min((int)way, places.Length - 2);
        return Vector2.Lerp(places[index], places[index + 1], way - index);
    }
}
