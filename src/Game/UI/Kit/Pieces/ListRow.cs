namespace Dunetrekka.Game;

/// <summary>A row of a list; the player's own one is cream with dark texts.</summary>
public sealed class ListRow(Image ground) : Component
{
    readonly List<(Label Label, TextStyle Style)> texts = [];

    public bool IsOwn
    {
        get;
        set
        {
            field = value;
            ground.Sprite = Art.Kit(value ? "row_self" : "panel_light");
            foreach (var (label, style) in texts) label.Style = value ? style.Dark : style;
        }
    }

    /// <summary>A text that follows the row's look.</summary>
    public Label AddText(string name, string text, TextStyle? style = null)
    {
        var own = style ?? Texts.Label with { Size = 34, Align = At.Left };
        var label = this.AddLabel(name, text, IsOwn ? own.Dark : own);
        texts.Add((label, own));
        return label;
    }
}
