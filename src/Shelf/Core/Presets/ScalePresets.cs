using System.Numerics;

namespace Dunetrekka.Game;

public static class ScalePresets
{
    public static readonly Vector2 NORMAL = Vector2.One;
    public static readonly Vector2 ZERO = Vector2.Zero;
    public static readonly Vector2 ZOOM_1_2 = new(1.2f);
    public static readonly Vector2 ZOOM_2 = new(2);
    public static readonly Vector2 ZOOM_1_95 = new(1.95f);
    public static readonly Vector2 ZOOM_1_5 = new(1.5f);
    public static readonly Vector2 ZOOM_0_7 = new(0.7f);
    public static readonly Vector2 ZOOM_0_6 = new(0.6f);
    public static readonly Vector2 ZOOM_0_5 = new(0.5f);
    public static readonly Vector2 ZOOM_0_3 = new(0.3f);
    public static readonly Vector2 ZOOM_0_1 = new(0.1f);
}
