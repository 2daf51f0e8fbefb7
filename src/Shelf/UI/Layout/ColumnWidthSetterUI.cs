namespace Dunetrekka.Game;

/// <summary>Makes rows twice as wide as the widest of their values, at the end of the frame in which it is switched on.</summary>
public sealed class ColumnWidthSetterUI(IReadOnlyList<Rect> containers, IReadOnlyList<Rect> values) : Component
{
    public float MinWidth { get; init; } = 642;

    public void UpdateColumnWidth()
    {
        if (values.Where(value => value.Object.Active).Max(value => (float?)value.Width) is not { } widest) return;
        foreach (var container in containers) container.Sized(Math.Max(2 * widest, MinWidth));
    }

    protected override void OnEnabled() => StartRoutine(AfterLayout());

    IEnumerator<Wait> AfterLayout()
    {
        yield return Wait.EndOfFrame;
        UpdateColumnWidth();
    }
}
