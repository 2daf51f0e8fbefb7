using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Shows a sprite.</summary>
public sealed class Image : Graphic
{
    public Sprite? Sprite
    {
        get;
        set
        {
            if (field == value) return;
            var isAsLarge = field?.Size == value?.Size;
            field = value;
            if (!isAsLarge) MarkLayoutChanged();
        }
    }

    public SpriteFit Fit { get; set; }

    /// <summary>Shows the whole sprite undistorted in the middle of the rectangle.</summary>
    public bool PreservesAspect { get; set; }

    public bool IsFlippedX { get; set; }

    public bool IsFlippedY { get; set; }

    /// <summary>The part that shows, from 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    public FillFrom FillFrom { get; set; }

    public override float PreferredWidth => Fit == SpriteFit.Stretched && Sprite is not null ? Sprite.Size.X : -1;

    public override float PreferredHeight => Fit == SpriteFit.Stretched && Sprite is not null ? Sprite.Size.Y : -1;

    internal override Bounds? SolidArea =>
        Sprite?.Solid is null || FillAmount < 1 || IsFlippedX || IsFlippedY ? null : Sprite.SolidIn(AreaOf(Sprite), Fit);

    /// <summary>Takes the size of the sprite.</summary>
    public void SetNativeSize()
    {
        var scale = Object.GetAbove<Canvas>()?.ReferencePixelsPerUnit / Canvas.UsualPixelsPerUnit ?? 1;
        if (Sprite is not null) Rect.Size = Sprite.Size * scale;
    }

    public override void Draw(DrawList list, in DrawState place, Color color)
    {
        if (Sprite is not { } sprite) return;
        var area = AreaOf(sprite);
        var toWorld = Object.ToWorld;
        var enlargement = Fit == SpriteFit.Stretched ? area.Height / sprite.Size.Y : 1;
        App.Assets.KeepSharp(sprite, enlargement * MathF.Sqrt(Math.Abs(toWorld.GetDeterminant())));
        if (IsFlippedX || IsFlippedY) toWorld = Matrix3x2.CreateScale(IsFlippedX ? -1 : 1, IsFlippedY ? -1 : 1, area.Center) * toWorld;
        if (FillAmount < 1) list.AddFilled(place, sprite, area, toWorld, color, Effects, FillFrom, FillAmount);
        else list.Add(place, sprite, area, toWorld, color, Effects, Fit);
    }

    Bounds AreaOf(Sprite sprite)
    {
        var area = Rect.Area;
        if (!PreservesAspect) return area;
        var scale = area.Size / sprite.Size;
        return Bounds.Around(area.Center, sprite.Size * Math.Min(scale.X, scale.Y));
    }
}

/// <summary>Where a partly filled image begins; <see cref="Clock"/> sweeps clockwise from the top.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Clock }
