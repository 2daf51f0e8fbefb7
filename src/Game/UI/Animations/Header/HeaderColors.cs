namespace Dunetrekka.Game;

/// <summary>The colours of one kind of result header. Both lines start in one colour and end in their own.</summary>
public sealed record HeaderColors(Color Glow, Color Text, Color LinesFrom, Color LowerLineTo, Color UpperLineTo)
{
    public static readonly HeaderColors
        Lime = Of("#D8F58A", "#FFFFFF", "#F0FFC8", "#7DBE35", "#A6D94A"),
        Red = Of("#FF9A4D", "#FFF3D6", "#FFC9A8", "#C2302A", "#E8452C"),
        Teal = Of("#8AF0E2", "#FFF3D6", "#D2FFF8", "#0F958C", "#17B5A6"),
        Gold = Of("#FFF0A8", "#FFFFFF", "#FFF8DC", "#FFA51F", "#FFC62E");

    static HeaderColors Of(string glow, string text, string linesFrom, string lower, string upper) =>
        new(Color.Hex(glow), Color.Hex(text), Color.Hex(linesFrom), Color.Hex(lower), Color.Hex(upper));
}
