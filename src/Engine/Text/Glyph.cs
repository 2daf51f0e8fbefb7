using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>The picture of a character or of its outline, white, at one size.</summary>
/// <param name="Box">In pixels from the pen's place on the baseline.</param>
sealed record Glyph(Texture Texture, Vector2 TopLeft, Vector2 BottomRight, Bounds Box);
