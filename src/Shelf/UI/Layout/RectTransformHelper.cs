using System.Numerics;

namespace Dunetrekka.Game;

public static class RectTransformHelper
{
    /// <summary>The middle of a rectangle on the screen, whatever its pivot; zero without a rectangle.</summary>
    public static Vector2 GetRectTransformCenter(Rect? rectTransform) => rectTransform.IsAlive() ? rectTransform.WorldCenter : Vector2.Zero;
}
