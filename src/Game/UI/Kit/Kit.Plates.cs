using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// The interface in the game's look. Like <see cref="Composing"/>, every Add… makes a named child of the piece it is
/// called on and returns it; On… and In… lay a ground behind a piece.
/// </summary>
public static partial class Kit
{
    /// <summary>The colours in the middle and at the edge, in the order of <see cref="LightColor"/>.</summary>
    static readonly Palette?[] Lights =
    [
        null, Light("lime", "#B9E667", "#3C6B1F"), Light("purple", "#C065D6", "#47195E"), Light("teal", "#4FD6C6", "#0E5A63"),
        Light("gold", "#FFC65C", "#8A4310"), Light("red", "#FF9A4D", "#9C2B3F"),
    ];

    /// <summary>Lays the piece on the main dark glass panel.</summary>
    public static T OnPanel<T>(this T piece) where T : Component => piece.WithBackground(Art.Kit("panel"));

    /// <summary>A row or group inside a panel.</summary>
    public static T OnLightPanel<T>(this T piece) where T : Component => piece.WithBackground(Art.Kit("panel_light"));

    /// <summary>Lays the piece in a sunk area.</summary>
    public static T InWell<T>(this T piece) where T : Component => piece.WithBackground(Art.Kit("well"));

    /// <summary>A window's body with screws in its corners.</summary>
    public static T InFrame<T>(this T piece) where T : Component => piece.WithBackground(Art.Kit("frame"));

    /// <summary>Lays the piece on a tile, such as that of an offer or a mission.</summary>
    public static T OnTile<T>(this T piece) where T : Component => piece.WithBackground(Art.Kit("tile"));

    /// <summary>Lays the piece on a golden tile, for the offer that stands out.</summary>
    public static T OnGoldTile<T>(this T piece) where T : Component => piece.WithBackground(Art.Kit("tile_gold"));

    /// <summary>A square icon from ui/icons, named after it.</summary>
    public static Image AddIcon(this Component parent, string icon, float size = 60) => parent.AddPicture(icon, Art.Icon(icon), size);

    /// <summary>Any sprite, undistorted in a square.</summary>
    public static Image AddPicture(this Component parent, string name, Sprite sprite, float size)
    {
        var image = parent.AddImage(name, sprite).Sized(size, size);
        image.PreservesAspect = true;
        return image;
    }

    /// <summary>A planet's landscape in the shade, behind a window that fills the screen.</summary>
    public static void AddScenery(this Component window, string planet)
    {
        window.AddColor("Ground", Colors.Sunk).Stretch();
        foreach (var layer in new[] { "sky", "layer2" })
            window.AddImage(layer, App.Assets.Sprite($"world/{planet}/{layer}")).Object.Add<ContentAspectRatioFitter>();
        // Stretched so far, its rim is blurred.
        window.AddImage("Shade", Art.Kit("shade")).Stretch(new(-64));
    }

    /// <summary>Lit ground for the picture on a tile.</summary>
    public static T OnLight<T>(this T piece, LightColor color = LightColor.Blue) where T : Component =>
        piece.WithBackground(LitGround(color));

    public static Sprite LitGround(LightColor color) => App.Assets.Sprite("ui/kit/picture", Lights[(int)color]);

    /// <summary>A title on a cloth ribbon.</summary>
    public static Sign AddRibbon(this Component parent, string name, string title, bool teal = false, TextStyle? style = null)
    {
        const float End = 92, BelowMiddle = 18;
        var ribbon = parent.AddImage(name, Art.Kit(teal ? "ribbon_teal" : "ribbon"), SpriteFit.Sliced);
        var label = ribbon.AddLabel("Title", title, style ?? Texts.Title).Stretch(new(End, 0, End, BelowMiddle));
        ribbon.Sized(Math.Max(400, label.PreferredWidth + 2 * End + 48), 104);
        return ribbon.Object.Add(new Sign(label));
    }

    /// <summary>A few cells of honeycomb in both lower corners of a large dark area.</summary>
    public static T WithHoneycomb<T>(this T piece, Vector2 inset) where T : Component
    {
        var cells = Art.Kit("honeycomb_corner");
        piece.AddImage("Honeycomb", cells).IgnoringLayout().Pin(At.BottomLeft, inset);
        piece.AddImage("Honeycomb", cells).IgnoringLayout().Pin(At.BottomRight, inset with { X = -inset.X }).IsFlippedX = true;
        return piece;
    }

    static Palette Light(string name, string middle, string edge) => new(name) { ["#5C97FF"] = middle, ["#1D3F86"] = edge };
}
