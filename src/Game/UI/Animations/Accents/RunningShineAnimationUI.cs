namespace Dunetrekka.Game;

/// <summary>A shine runs across an area, and is widest in its middle.</summary>
/// <param name="shine">Pinned to the middle of the area.</param>
public sealed class RunningShineAnimationUI(Rect shine) : Component
{
    /// <summary>The parent of the shine if nothing else is named.</summary>
    public Rect RunningArea { get => field ?? shine.Object.Parent!.Rect!; init; }

    public float CycleTime { get; init; } = 1.5f;
    public float MinWidth { get; init; } = 25;
    public float MaxWidth { get; init; } = 100;

    public void SetDefaultState()
    {
        Place(0);
        shine.Width = MinWidth;
    }

    /// <summary>One run, for its owner to loop. It follows the area, which may get its width only later from a layout.</summary>
    public Sequence GetRunningShineAnimation()
    {
        SetDefaultState();
        return new Sequence()
            .Join(Tween.Value(0f, 1, CycleTime, Place).Eased(Ease.Linear))
            .Join(Tween.Value(MinWidth, MaxWidth, CycleTime / 2, width => shine.Width = width).Eased(Ease.Linear).Looped(2, yoyo: true))
            .BoundTo(shine);
    }

    void Place(float share)
    {
        var half = RunningArea.Width / 2;
        shine.AnchoredPosition = shine.AnchoredPosition with { X = float.Lerp(-half, half + MinWidth, share) };
    }
}
