namespace Dunetrekka.Engine;

/// <summary>Keeps the image on its object undistorted and just large enough to cover its parent.</summary>
public sealed class ContentAspectRatioFitter : Component, ILayout
{
    public AspectMode AspectMode { get; init; } = AspectMode.HeightControlsWidth;

    /// <summary>Fits at once, where the next layout is too late.</summary>
    public void SetDirty()
    {
        if (!Object.ActiveInTree || Get<Image>() is not { Sprite: { } sprite, Rect: var rect }) return;
        if (!Enum.IsDefined(AspectMode)) throw new ArgumentOutOfRangeException(nameof(AspectMode), "Not implemented yet");
        var scale = rect.ParentSize / sprite.Size;
        rect.Size = sprite.Size * Math.Max(scale.X, scale.Y);
    }

    void ILayout.Arrange(int axis) => SetDirty();

    protected override void OnEnabled() => Object.Rect?.MarkLayoutChanged();
}

/// <summary>Which side of the parent a <see cref="ContentAspectRatioFitter"/> starts from; it covers the parent either way.</summary>
public enum AspectMode { WidthControlsHeight = 1, HeightControlsWidth = 2 }
