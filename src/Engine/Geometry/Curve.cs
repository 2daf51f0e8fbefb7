namespace Dunetrekka.Engine;

/// <summary>A smooth line through keys in order of time, level before the first and after the last.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public IReadOnlyList<CurveKey> Keys => keys;

    /// <summary>Straight lines between points.</summary>
    public static Curve Linear(params (float Time, float Value)[] points) => Through(points, (index, before) =>
        Slope(points, before ? index - 1 : index, before ? index : index + 1));

    /// <summary>A line that bends gently at each point and starts and ends level.</summary>
    public static Curve Smooth(params (float Time, float Value)[] points) => Through(points, (index, _) =>
        index == 0 || index == points.Length - 1 ? 0 : Slope(points, index - 1, index + 1));

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;

        var next = 1;
        while (keys[next].Time <= time) next++;
        var (a, b) = (keys[next - 1], keys[next]);
        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.OutTangent
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * b.InTangent;
    }

    static Curve Through((float Time, float Value)[] points, Func<int, bool, float> slope) =>
        new([.. points.Select((point, index) => new CurveKey(point.Time, point.Value, slope(index, true), slope(index, false)))]);

    static float Slope((float Time, float Value)[] points, int from, int to) => from < 0 || to >= points.Length
        ? 0
        : (points[to].Value - points[from].Value) / (points[to].Time - points[from].Time);
}

/// <summary>A point of a <see cref="Curve"/> and its slopes before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);
