using R3;

namespace Dunetrekka.Game;

/// <summary>A package in the cargo list: its count is 1 while it waits, and 0 while it is on the grid.</summary>
public sealed class TaskPartMoverUI : BaseScrollPartMoverUI
{
    readonly ReactiveProperty<bool> isMoving = new();

    /// <summary>Whether the card is held, from a press to its release.</summary>
    public ReadOnlyReactiveProperty<bool> IsMoving => isMoving;

    public override int Count
    {
        set
        {
            base.Count = value;
            (Card.Count, Card.Condition) = IsAvailable ? ("x1", null) : ("", ((Sprite, string)?)(Art.Icon("check"), ""));
        }
    }

    public override void OnPointerDown(PointerEvent news)
    {
        if (news.IsPrimary) isMoving.Value = true;
        base.OnPointerDown(news);
    }

    public override void OnPointerUp(PointerEvent news)
    {
        if (news.IsPrimary) isMoving.Value = false;
        base.OnPointerUp(news);
    }

    /// <summary>It counts as used before the list hears of the new copy, or the list would take another item for it.</summary>
    protected override void OnPullPartFromPanel(PointerEvent news)
    {
        Count = 0;
        base.OnPullPartFromPanel(news);
    }
}
