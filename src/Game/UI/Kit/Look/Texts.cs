namespace Dunetrekka.Game;

/// <summary>
/// The interface's text styles. The outlined ones stand on coloured ground; long texts become smaller and then go on in
/// the next line.
/// </summary>
public static class Texts
{
    static readonly TextStyle Heavy = new()
    {
        Face = Face.Italic, Color = Colors.Text, StrikeColor = Colors.Bad, Shrinks = true, Wraps = true, LineSpacing = 1,
    };

    static readonly TextStyle Outlined = Heavy with { Outline = TextStyle.DarkOutline };

    public static readonly TextStyle
        Title = Outlined with { Size = 68 },
        PopupTitle = Outlined with { Size = 56 },
        HeroButton = Outlined with { Size = 112 },
        BigButton = Outlined with { Size = 60 },
        Button = Outlined with { Size = 40 },
        Section = Outlined with { Size = 36 },
        Number = Heavy with { Size = 40 },
        Count = Heavy with { Size = 32 },
        Label = new() { Size = 28, Color = Colors.Text, Shrinks = true, Wraps = true },
        Caption = Label with { Size = 24, Color = Colors.QuietText };

    extension(TextStyle style)
    {
        /// <summary>The style for cream ground.</summary>
        public TextStyle Dark => style with { Color = Colors.DarkText, Outline = null };

        public TextStyle Quiet => style with { Color = Colors.QuietText, Outline = null };

        public TextStyle Disabled => style with { Color = Colors.DisabledText, Outline = null };
    }
}
