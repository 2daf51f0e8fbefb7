namespace Dunetrekka.Engine;

/// <summary>Shows a sprite.</summary>
public sealed class Image : Graphic
{
    public Sprite? Sprite { get; set; }

    public SpriteFit Fit { get; set; }

    public override void Draw(DrawList list, in DrawState place, Color color)
    {
        if (Sprite is not null) list.Add(place, Sprite, Rect.Area, Object.ToWorld, color, Effects, Fit);
    }
}
