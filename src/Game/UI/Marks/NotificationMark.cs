namespace Dunetrekka.Game;

/// <summary>Says that something is new, is free or waits, in this order, and calls for attention by hopping now and then.</summary>
public sealed class NotificationMark(Rect body, Sign flag, Sign circle) : Component
{
    const float Pause = 3, HopSeconds = 0.15f, HopHeight = 12;

    Tween? hops;

    /// <summary>Whether the circle tells how many things wait, or only says "!".</summary>
    public bool ShowExactAmount { get; init; } = true;

    /// <summary>A tip that is open while something is new, if <see cref="AllowTip"/> is set.</summary>
    public UITipAnchorComponent? Tip { get; set; }

    public bool AllowTip { get; set; }

    /// <summary>The number on a mark that only counts; it hides at zero.</summary>
    public int Count
    {
        get;
        set
        {
            RefreshCircleCount(field = value);
            SetActiveMark(hasNew: false, hasFree: false, value > 0);
        }
    }

    /// <summary>Shows what a notifier says. Without one nothing is seen.</summary>
    public void Refresh(INotifier? notifier)
    {
        var count = notifier?.TargetsCount ?? 0;
        RefreshCircleCount(count);
        SetActiveMark(notifier?.HasNew == true, notifier?.HasFree == true, count > 0);
    }

    public void RefreshCircleCount(int count) => circle.Text = ShowExactAmount ? count.ToString() : "!";

    public void SetActiveMark(bool hasNew, bool hasFree, bool hasAny)
    {
        var sprites = SpriteHelperUI.Instance;
        var hasFlag = hasNew || hasFree;
        if (hasFlag)
            (flag.Get<Image>()!.Sprite, flag.Text) = hasNew ? (sprites.RedFlag, TextPresets.NEW) : (sprites.GreenFlag, TextPresets.FREE);
        flag.Object.Active = hasFlag;
        circle.Object.Active = hasAny && !hasFlag;
        if (hasNew && AllowTip) Tip?.Show();
        else Tip?.Close(force: false);
    }

    protected override void OnEnabled() =>
        hops = new Sequence()
            .Append(body.TweenAnchoredY(HopHeight, HopSeconds).Looped(2, yoyo: true))
            .PrependInterval(Pause - 2 * HopSeconds).Looped().InRealTime();

    protected override void OnDisabled()
    {
        hops?.Kill();
        body.AnchoredPosition = default;
    }
}
