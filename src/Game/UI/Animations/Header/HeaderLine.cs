namespace Dunetrekka.Game;

/// <summary>One of the two lines behind a result header, and how it moves.</summary>
/// <param name="Image">Fills its parent when it has swept in.</param>
public sealed record HeaderLine(Image Image, float MoveTime)
{
    public float StartTime { get; init; } = 0.1f;
    public float StartScaleY { get; init; } = 0.2f;
    public float ScaleTime { get; init; } = 0.2f;
    public Ease AnchorEase { get; init; } = Ease.OutCubic;
    public Ease AnchorBackwardEase { get; init; } = Ease.InCubic;
    public Ease ColorEase { get; init; } = Ease.OutQuad;
    public Ease ScaleEase { get; init; } = Ease.InQuad;
}
