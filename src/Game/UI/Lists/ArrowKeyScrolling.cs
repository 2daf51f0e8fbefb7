using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Moves a list while an arrow key is held. The list glides on a little when the key is let go.</summary>
public sealed class ArrowKeyScrolling(StrongScrollRect scroll, WindowUI window) : Component, IUpdate
{
    const float TopSpeed = 2600, Acceleration = 12000;

    float speed;

    public void Update()
    {
        var (onward, back) = scroll.Vertical ? (Key.Down, Key.Up) : (Key.Right, Key.Left);
        var direction = (IsHeld(onward) ? 1 : 0) - (IsHeld(back) ? 1 : 0);
        if (direction != 0 && !UIManager.Instance.IsInFront(window)) direction = 0;
        if (direction == 0 && speed == 0) return;

        var seconds = App.Time.RealDelta;
        var content = scroll.Content!;
        speed += Math.Clamp(direction * TopSpeed - speed, -Acceleration * seconds, Acceleration * seconds);
        var way = Vector2.Max(Vector2.Zero, content.Size - scroll.ViewRect.Size);
        var place = content.AnchoredPosition;
        scroll.StopMovement();
        content.AnchoredPosition = scroll.Vertical
            ? place with { Y = Math.Clamp(place.Y + speed * seconds, 0, way.Y) }
            : place with { X = Math.Clamp(place.X - speed * seconds, -way.X, 0) };
    }

    protected override void OnDisabled() => speed = 0;

    static bool IsHeld(Key key) => App.Input.IsDown(key) || App.Input.WentDown(key);
}
