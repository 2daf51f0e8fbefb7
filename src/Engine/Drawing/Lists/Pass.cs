using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>One view into one target: a camera's picture, or the interface.</summary>
/// <param name="ToClip">From the coordinates of the pass to −1..1, y up.</param>
/// <param name="Target">None is the screen.</param>
/// <param name="Background">None draws over what is there.</param>
readonly record struct Pass(Matrix3x2 ToClip, Vector2 PixelSize, Texture? Target, Color? Background, int FirstBatch, int BatchCount);
