using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Keeps its rectangle as large as the parent allows at one ratio of width to height.</summary>
public sealed class ContentAspectRatioFitter : Component, ILayout
{
    /// <summary>Width divided by height; 0 takes that of the object's image.</summary>
    public float Ratio { get; init; }

    /// <summary>Covers all of the parent and overlaps it along one axis, instead of staying inside.</summary>
    public bool Covers { get; init; }

    void ILayout.Arrange(int axis)
    {
        var rect = Object.Rect!;
        var ratio = Ratio > 0 ? Ratio : Get<Image>()?.Sprite is { } sprite ? sprite.Size.X / sprite.Size.Y : 0;
        if (ratio <= 0) return;
        var room = rect.ParentSize;
        rect.Size = room.X > room.Y * ratio == Covers ? new(room.X, room.X / ratio) : new(room.Y * ratio, room.Y);
    }
}
