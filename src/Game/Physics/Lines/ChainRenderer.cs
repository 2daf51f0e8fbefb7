using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Draws a band through moving points; its pattern runs along with the wheel that drives it.</summary>
public sealed class ChainRenderer(LineRenderer line, IReadOnlyList<SceneObject> points) : Component, IBeforeDraw
{
    readonly Vector2[] places = new Vector2[points.Count];

    /// <summary>Pattern lengths a second.</summary>
    public float Speed { get; set; }

    public void BeforeDraw()
    {
        line.TextureOffset = (line.TextureOffset + Speed * App.Time.Delta) % 1;
        for (var i = 0; i < places.Length; i++) places[i] = points[i].Position;
        line.SetPoints(places);
    }
}
