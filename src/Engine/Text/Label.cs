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

    protected override void OnEnabled()
    {
        canvas = Object.GetAbove<Canvas>();
        while (canvas is { IsRoot: false }) canvas = canvas.Object.Parent!.GetAbove<Canvas>();
    }

    TextLayout Layout()
    {
        layout.Set(Text, Style, Rect.Width, IsVerbatim);
        return layout;
    }
}
