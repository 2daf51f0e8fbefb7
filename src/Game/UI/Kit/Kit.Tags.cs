using System.Numerics;

namespace Dunetrekka.Game;

public static partial class Kit
{
    static readonly TextStyle White = Texts.Count with { Color = Color.White, Wraps = false };
    static readonly TextStyle OutlinedWhite = White with { Outline = TextStyle.DarkOutline };

    public static NotificationMark AddBadge(this Component parent, string name, int count)
    {
        var root = parent.AddRect(name).Sized(56, 56);
        var body = root.AddImage("Body", Art.Kit("badge"));
        var number = body.AddLabel("Count", "", White).Stretch(new(0, 0, 0, 4));
        body.CatchesPointer = number.CatchesPointer = false;
        return root.Object.Add(new NotificationMark(body.Rect, number) { Count = count });
    }

    public static Sign AddNewTag(this Component parent, string name, string text = "NEW!") =>
        AddSign(parent, name, "tag_new", text, OutlinedWhite with { Size = 34 }, new(16, 10, 16, 12), tilt: 7);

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
        picture.CatchesPointer = label.CatchesPointer = false;
        return picture.Object.Add(new Sign(label));
    }
}
