namespace Dunetrekka.Game;

/// <summary>One value of a ghost's piece: as it was built, and then at each record.</summary>
sealed class Samples
{
    readonly List<float> values = [];

    /// <param name="value">Without one it stays as it was.</param>
    public void Add(float asBuilt, float? value)
    {
        if (values.Count == 0) values.Add(asBuilt);
        values.Add(value ?? values[^1]);
        if (!float.IsFinite(values[^1])) throw new FormatException($"{value} is no place.");
    }

    /// <summary>The value on the way from the record before.</summary>
    public float At(int record, float share) => float.Lerp(values[record - 1], values[record], share);

    /// <summary>The angle on the way from the record before, by the shorter way.</summary>
    public float AngleAt(int record, float share) => values[record - 1] + Angle.Between(values[record - 1], values[record]) * share;
}
