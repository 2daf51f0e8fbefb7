using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Moves a list while an arrow key along it is held. Of several lists in reach it is the one under the pointer, or else the largest.
/// The list glides on a little when the key is let go.
/// </summary>
public sealed class ArrowKeyScrolling(StrongScrollRect scroll) : Component, IUpdate
{
    const float TopSpeed = 2600, Acceleration = 12000;

    float speed;
    bool isMeant;

    /// <summary>How far the list can go.</summary>
    Vector2 Way => Vector2.Max(Vector2.Zero, scroll.Content!.Size - scroll.ViewRect.Size);

    bool CanMove => scroll.IsActive && Way[scroll.Vertical ? 1 : 0] > 0 && scroll.ViewRect.Object.IsInReach();

    public void Update()
    {
        var (onward, back) = scroll.Vertical ? (Key.Down, Key.Up) : (Key.Right, Key.Left);
        // Raw, because the screens that hold keys back have lists too; what lies below them is out of reach.
        if (App.Input.Raw(onward).WentDown || App.Input.Raw(back).WentDown) isMeant = IsMeant();
        var direction = isMeant ? (IsHeld(onward) ? 1 : 0) - (IsHeld(back) ? 1 : 0) : 0;
        if (direction != 0 && !CanMove) direction = 0;
        if (direction == 0 && speed == 0) return;

        var seconds = App.Time.RealDelta;
        var content = scroll.Content!;
        speed += Math.Clamp(direction * TopSpeed - speed, -Acceleration * seconds, Acceleration * seconds);
        var place = content.AnchoredPosition;
        scroll.StopMovement();
        content.AnchoredPosition = scroll.Vertical
            ? place with { Y = Math.Clamp(place.Y + speed * seconds, 0, Way.Y) }
            : place with { X = Math.Clamp(place.X - speed * seconds, -Way.X, 0) };
    }

    protected override void OnDisabled()
    {
        speed = 0;
        isMeant = false;
    }

    bool IsMeant()
    {
        // Nor do the arrows of a text, or of a part that is held, move anything else.
        if (App.Interface.Selected is TextInput { IsEditing: true } || App.Input.Primary.IsDown || !CanMove) return false;
        var rivals = App.Scenes.FindAll<ArrowKeyScrolling>().Where(other => other.Scrolls(scroll.Vertical) && other.CanMove);
        return rivals.MaxBy(other => other.Claim) == this;
    }

    bool Scrolls(bool vertically) => scroll.Vertical == vertically;

    float Claim
    {
        get
        {
            var view = scroll.ViewRect.WorldArea;
            return view.Contains(App.Input.Primary.Position) ? float.PositiveInfinity : view.Width * view.Height;
        }
    }

    static bool IsHeld(Key key) => App.Input.Raw(key) is { IsDown: true } or { WentDown: true };
}
