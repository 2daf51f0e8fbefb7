namespace Dunetrekka.Engine;

/// <summary>Text in the interface, with tags for sizes, colours and pictures.</summary>
public sealed class Label : Graphic
{
    readonly TextLayout layout = new();
    Canvas? canvas;

    public string Text
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            MarkLayoutChanged();
        }
    } = "";

    public TextStyle Style
    {
        get;
        set
        {
            field = value;
            MarkLayoutChanged();
        }
    } = new();

    /// <summary>Shows the text as it stands and reads no tags in it: for what players have written, such as their names.</summary>
    public bool IsVerbatim
    {
        get;
        set
        {
            field = value;
            MarkLayoutChanged();
        }
    }

    public override float PreferredWidth => Layout().NaturalWidth;

    public override float PreferredHeight => Layout().Size.Y;

    public override Bounds DrawnArea => Layout().Cover(Rect.Area).Grow(Style.Size / 2);

    public override void Draw(DrawList list, in DrawState place, Color color) =>
        Layout().Draw(list, place, Rect.Area, Object.ToWorld, canvas?.ScaleFactor ?? 1, color, Effects);

    /// <summary>Draws the letters before the label is first shown, when many labels at once would stop the picture.</summary>
    public void DrawAhead() => Layout().DrawLetters(FindCanvas()?.ScaleFactor ?? 1);

    protected override void OnEnabled() => canvas = FindCanvas();

    Canvas? FindCanvas()
    {
        var found = Object.GetAbove<Canvas>();
        while (found is { IsRoot: false }) found = found.Object.Parent!.GetAbove<Canvas>();
        return found;
    }

    TextLayout Layout()
    {
        layout.Set(Text, Style, Rect.Width, IsVerbatim);
        return layout;
    }
}
