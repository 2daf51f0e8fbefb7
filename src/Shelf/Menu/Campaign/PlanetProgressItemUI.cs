namespace Dunetrekka.Game;

/// <summary>A mission's segment of a bar.</summary>
public sealed class PlanetProgressItemUI(Image mainImage) : Component
{
    public Image MainImage => mainImage;

    public Rect Rect => Object.Rect!;

    public static PlanetProgressItemUI AddTo(Component parent)
    {
        var image = parent.AddImage("Segment", Art.Kit("progress_white"), SpriteFit.Sliced).Sized(26, 26);
        return image.Object.Add(new PlanetProgressItemUI(image));
    }
}
