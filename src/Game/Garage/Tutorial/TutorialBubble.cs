using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A bubble that stays with what it explains. Its object stands where the arrow touches, so that it grows out of the arrow.</summary>
public sealed class TutorialBubble : Component, IBeforeDraw
{
    Bubble bubble = null!;
    Edge arrow;
    float along, widest;
    Rect? target;
    Vector2 side, offset, placedAt, placedOnScreen;

    /// <param name="arrow">The edge that the arrow stands on, at a share of the way along it.</param>
    /// <param name="widest">Of its text.</param>
    /// <param name="keys">Their caps stand below the text.</param>
    public static TutorialBubble AddTo(Component parent, string name, Edge arrow, float along, float widest, params string[] keys)
    {
        var point = parent.AddRect(name).Sized(0, 0);
        var bubble = point.AddBubble("Bubble", "", arrow);
        bubble.Label.Style = bubble.Label.Style with { Size = 34 };
        if (keys.Length > 0)
        {
            var caps = bubble.AddRow("Keys", 12, new(0, 8, 0, 0));
            foreach (var key in keys) caps.AddKeycap("Key", key);
        }
        point.Object.Add<TutorialPreviewObjectAnimation>();
        return point.Object.Add(new TutorialBubble { bubble = bubble, arrow = arrow, along = along, widest = widest });
    }

    /// <param name="side">The point of the target that the arrow is at; see <see cref="At"/>.</param>
    /// <param name="offset">From there, in the target's units.</param>
    public void Explain(InGameText text, Rect target, Vector2 side, Vector2 offset = default)
    {
        bubble.Text = TextPresets.GetLocalization(text);
        bubble.Label.Sized(Math.Min(bubble.Label.PreferredWidth, widest));
        this.target = target;
        this.side = side;
        this.offset = offset;
        placedOnScreen = default;
    }

    public void BeforeDraw()
    {
        if (!target.IsAlive()) return;
        var point = target.WorldPoint(side) + offset * target.Object.Scale;
        if (point == placedAt && App.Screen.Size == placedOnScreen) return;

        placedAt = point;
        placedOnScreen = App.Screen.Size;
        var scale = Object.LocalScale;
        Object.LocalScale = Vector2.One;
        Object.Position = point;
        bubble.PutArrow(arrow, along);
        bubble.PointAt(point);
        Object.LocalScale = scale;
    }
}
