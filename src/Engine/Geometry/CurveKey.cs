namespace Dunetrekka.Engine;

/// <summary>A point of a <see cref="Curve"/> and its slopes before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);
