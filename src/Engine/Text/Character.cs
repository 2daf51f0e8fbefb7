using SkiaSharp;

namespace Dunetrekka.Engine;

/// <summary>A character in the font that has it.</summary>
/// <param name="Advance">Way to the next character at size 1.</param>
sealed record Character(SKTypeface Font, ushort Id, float Advance);
