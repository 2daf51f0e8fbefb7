namespace Dunetrekka.Game;

/// <summary>Keeps the image on its object at the size of whatever sprite it shows.</summary>
public sealed class ImageNativeSize : Component, ILayout
{
    /// <summary>At 0.2 the image is a fifth larger than its sprite.</summary>
    public float ScaleOffset { get; init; }

    void ILayout.Measure(int axis)
    {
        if (axis != 0 || Get<Image>() is not { Sprite: { } sprite } image) return;
        var size = sprite.Size * (1 + ScaleOffset);
        image.Sized(size.X, size.Y);
    }

    protected override void OnEnabled() => Object.Rect?.MarkLayoutChanged();
}
