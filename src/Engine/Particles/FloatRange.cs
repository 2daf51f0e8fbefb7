namespace Dunetrekka.Engine;

/// <summary>A value drawn afresh between two bounds: written as a number, or as (least, most).</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public float Pick(Random? random = null) => Min == Max ? Min : Min + (Max - Min) * (random ?? App.Random).NextSingle();

    public static implicit operator FloatRange(float value) => new(value, value);

    public static implicit operator FloatRange((float Min, float Max) bounds) => new(bounds.Min, bounds.Max);
}
