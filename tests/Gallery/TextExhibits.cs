/*
 * Shows text in the world and on a canvas: five distance signs, a title, two panels and four
 * buttons. Texts registers the coin and crystal sprites before it adds the labels that refer to
 * them. AddWorldText also creates the camera. AddPanel and AddButton fix the size of their boxes,
 * so that different texts meet the same limits.
 */
namespace Dunetrekka.Gallery;

/// <summary>What labels and texts in the world can do.</summary>
static class TextExhibits
{
    static readonly TextStyle Plain = new() { Size = 32, Color = Color.Hex("#FFF3D6"), Wraps = true, Align = At.TopLeft };
    /// <summary>
    /// A base for the title, signs and buttons; each takes a changed copy, which leaves this one as
    /// it is.
    /// </summary>
    static readonly TextStyle Heavy = new() { Face = Face.Italic, Size = 40, Color = Color.Hex("#FFF3D6"), Outline = TextStyle.DarkOutline };

    public static void Texts()
    {
        // Name and number are two ways to the same sprite: the first panel asks for the coin by
        // name and for the crystal as 8.
        App.Fonts.AddSprite("coins", 7, App.Assets.Sprite("ui/icons/coin"));
        App.Fonts.AddSprite("crystals", 8, App.Assets.Sprite("ui/icons/crystal"));
        AddWorldText();

        var canvas = App.Scenes.Active.Create("Canvas").Add<Canvas>();
        canvas.Object.Add<CanvasScaler>();
        var rows = canvas.AddColumn("Rows", 24, new(40)).Stretch();
        rows.AddLabel("Title", "DUNETREKKA 2  <color=#FF8A1F>TEXT</color>", Heavy with { Size = 64 });

        var panels = rows.AddRow("Panels", 24);
        // Ends with an unknown tag and a lone less-than sign, which have to be told apart from
        // real markup.
        AddPanel(panels,
            "Bring the <color=#FFE27A>fragile cargo</color> home and win <sprite name=\"coins\"> 1,250 or <sprite=8> 12. " +
            "<size=80%>Only whole crates count.</size>\nBefore: <s>24,850</s>, now 19,900. An <unknown> tag, and 1 < 2.");
        // The Chinese and Japanese sentences have no spaces, so wrapping cannot rely on them.
        AddPanel(panels, "Доставь хрупкий груз домой.\nBring die Fracht über die Düne.\n欢迎来到沙漠，准备好出发了吗？今天天气很好。さあ、行こう！");

        var buttons = rows.AddRow("Buttons", 24);
        AddButton(buttons, "primary", "Collect");
        AddButton(buttons, "secondary", "<s>1,250</s> <color=#FFE27A>990</color>");
        AddButton(buttons, "neutral", "Shrinks to fit in");
        AddButton(buttons, "danger", "Shrinks, and wraps at last");
    }

    static void AddWorldText()
    {
        App.Scenes.Active.Create("Camera").Add<Camera>().Background = Color.Hex("#4E8290");
        // The signs read 40 m to 680 m, stand 3 units apart and turn from -20 to 20.
        for (var i = 0; i < 5; i++)
        {
            var sign = App.Scenes.Active.Create("Sign").Add<WorldText>();
            (sign.Text, sign.Style) = ($"{i * 160 + 40} m", Heavy with { Size = 60 });
            (sign.Object.Position, sign.Object.LocalRotation) = (new(i * 3 - 6, -4), i * 10 - 20);
        }
    }

    static void AddPanel(Component row, string text) =>
        row.AddImage("Panel", App.Assets.Sprite("ui/kit/panel"), SpriteFit.Sliced).Sized(700, 330).AddLabel("Text", text, Plain).Stretch(new(32));

    /// <summary>
    /// The insets leave the text 252 by 100, which the longer captions have to shrink or wrap into.
    /// The kind completes the sprite's path, so it must match an existing button picture.
    /// </summary>
    static void AddButton(Component row, string kind, string text) =>
        row.AddImage(kind, App.Assets.Sprite("ui/kit/button_" + kind), SpriteFit.Sliced).Sized(300, 110)
            .AddLabel("Text", text, Heavy with { Shrinks = true, Wraps = true, LineSpacing = 1 }).Stretch(new(24, 0, 24, 10));
}
