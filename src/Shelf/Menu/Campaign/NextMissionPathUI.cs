namespace Dunetrekka.Game;

/// <summary>The dots that lead from one mission's button to the next.</summary>
public sealed class NextMissionPathUI(Image[] dots) : Component
{
    public static NextMissionPathUI AddTo(Component parent)
    {
        const int Count = 4;
        var root = parent.AddRect("Path");
        root.Set(At.Left, At.Left, At.Center, default, new(100, 18));
        return root.Object.Add(new NextMissionPathUI([.. Enumerable.Range(1, Count).Select(place =>
        {
            var dot = root.AddPicture("Dot", Art.Kit("plate_white"), 18);
            dot.Rect.AnchorMin = dot.Rect.AnchorMax = new(place / (Count + 1f), 0.5f);
            return dot;
        })]));
    }

    public void InitPath(MissionButtonUI buttonFrom, MissionButtonUI buttonTo)
    {
        foreach (var dot in dots) dot.Color = buttonFrom.IsCompleted ? Colors.Reward : Colors.Neutral;
        SetTransform(buttonFrom, buttonTo);
    }

    public void SetTransform(MissionButtonUI buttonFrom, MissionButtonUI buttonTo)
    {
        var (from, to) = (buttonFrom.Object.Rect!, buttonTo.Object.Rect!);
        var rect = Object.Rect!;
        var way = to.AnchoredPosition - from.AnchoredPosition;
        rect.AnchoredPosition = from.AnchoredPosition + way / 2;
        rect.Width = way.Length() - from.Width;
        Object.LocalRotation = Angle.ToDegrees(MathF.Asin(way.Y / way.Length()));
    }
}
