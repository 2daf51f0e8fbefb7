namespace Dunetrekka.Game;

/// <summary>Moves a sideways list while an arrow key is held. The list glides on a little when the key is let go.</summary>
public sealed class ArrowKeyScrolling(StrongScrollRect scroll, WindowUI window) : Component, IUpdate
{
    const float TopSpeed = 2600, Acceleration = 12000;

    float speed;

    public void Update()
    {
        var direction = (IsHeld(Key.Right) ? 1 : 0) - (IsHeld(Key.Left) ? 1 : 0);
        if (direction != 0 && !UIManager.Instance.IsInFront(window)) direction = 0;
        if (direction == 0 && speed == 0) return;

        var (seconds, content) = (App.Time.RealDelta, scroll.Content!);
        speed += Math.Clamp(direction * TopSpeed - speed, -Acceleration * seconds, Acceleration * seconds);
        var way = Math.Max(0, content.Width - scroll.ViewRect.Width);
        scroll.StopMovement();
        content.AnchoredPosition = content.AnchoredPosition with { X = Math.Clamp(content.AnchoredPosition.X - speed * seconds, -way, 0) };
    }

    protected override void OnDisabled() => speed = 0;

    static bool IsHeld(Key key) => App.Input.IsDown(key) || App.Input.WentDown(key);
}
