using System.Numerics;

namespace Dunetrekka.Game;

public static partial class Kit
{
    static readonly TextStyle White = Texts.Count with { Color = Color.White, Wraps = false };
    static readonly TextStyle OutlinedWhite = White with { Outline = TextStyle.DarkOutline };

    /// <summary>A count in a circle, or a flag that says "NEW!" or "FREE!". Without any of them nothing is seen.</summary>
    public static NotificationMark AddBadge(this Component parent, string name, int count = 0, bool showExactAmount = true)
    {
        var root = parent.AddRect(name).Sized(56, 56);
        var body = root.AddRect("Body").Sized(56, 56);
        var circle = AddSign(body, "Circle", "badge", "", White, new(0, 0, 0, 4));
        var flag = AddSign(body, "Flag", "flag_red", "", OutlinedWhite with { Size = 32 }, new(16, 10, 16, 12), tilt: 7);
        flag.Pin(At.Right, new(12, 0));
        return root.Object.Add(new NotificationMark(body, flag, circle) { ShowExactAmount = showExactAmount, Count = count });
    }

    /// <summary>The stars that a stage of the star road takes.</summary>
    public static StarRoadMarkerUI AddStarRoadMarker(this Component parent, string name)
    {
        var reached = Art.Kit("road_marker");
        var locked = Art.Kit("road_marker_locked");
        var marker = AddSign(parent, name, "road_marker_locked", "", OutlinedWhite with { Size = 38 }, new(62, 8, 14, 30));
        return marker.Object.Add(new StarRoadMarkerUI(marker.Label, marker.Get<Image>()!, reached, locked));
    }

    /// <summary>A discount, such as "-40%".</summary>
    public static Sign AddSaleBurst(this Component parent, string name, string text) =>
        AddSign(parent, name, "sale_burst", text, OutlinedWhite with { Size = 52 }, new(16, 0, 16, 0), tilt: -10);

    /// <summary>The level of a pilot.</summary>
    public static Sign AddLevelChip(this Component parent, string name, int level) =>
        AddSign(parent, name, "level_chip", level.ToString(), OutlinedWhite with { Size = 26 }, default);

    /// <summary>The key that does something.</summary>
    public static Sign AddKeycap(this Component parent, string name, string key)
    {
        const float Size = 64;
        var cap = parent.AddRow(name, 0, new(16, 0, 16, 8), At.Center).WithBackground(Art.Kit("keycap")).Sized(height: Size);
        cap.Object.GetOrAdd<LayoutElement>().MinWidth = Size;
        return cap.Object.Add(new Sign(cap.AddLabel("Key", key, Texts.Number.Dark with { Size = 34 })));
    }

    /// <summary>Lets a tag hang over the upper right corner of its parent by a third.</summary>
    public static T OnCorner<T>(this T tag, Vector2 offset = default) where T : Component =>
        tag.IgnoringLayout().Pin(At.TopRight, tag.Object.Rect!.Size / 3 + offset);

    static Sign AddSign(Component parent, string name, string art, string text, TextStyle style, Margins edges, float tilt = 0)
    {
        var picture = parent.AddImage(name, Art.Kit(art));
        picture.Sized(picture.Rect.Width, picture.Rect.Height);
        var label = picture.AddLabel("Text", text, style).Stretch(edges);
        label.Object.LocalRotation = tilt;
        return picture.Object.Add(new Sign(label));
    }
}
