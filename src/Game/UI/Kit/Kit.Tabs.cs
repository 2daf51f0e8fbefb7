namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>A row of tabs that stands on the upper edge of a panel.</summary>
    public static TabBar AddTabs(this Component parent, string name)
    {
        var row = parent.AddRow(name, 12, alignment: At.BottomLeft);
        return row.Object.Add(new TabBar(row));
    }

    /// <summary>The header of a category in a column.</summary>
    public static Accordion AddAccordion(this Component parent, string name, string icon, string text, Action<bool>? changed = null)
    {
        var button = AddPushButton<CustomButton>(parent, name, Art.Kit("accordion"), "button_focus", new(16, 0, 20, 4), Texts.Section)
            .WithIcon(icon, 58);
        button.Body.Alignment = At.Left;
        button.WithText(text, Texts.Section with { Align = At.Left });
        button.Body.AddSpace();
        var chevron = button.Body.AddIcon("chevron", 34);
        return button.Sized(height: 80).Object.Add(new Accordion(button, chevron) { Changed = changed });
    }

    internal static CustomButton AddTabButton(Component row, string name) =>
        AddPushButton<CustomButton>(row, name, Art.Kit("tab_off"), "tab_focus", new(28, 8, 36, 4), Texts.Section);
}
