namespace Dunetrekka.Game;

/// <summary>An entry in the console's list: a button, or a name with its value.</summary>
sealed class DebugRow(DebugEntry entry, Action? show) : Component
{
    const float Height = 60, ValueWidth = 220;

    static readonly TextStyle NameStyle = Texts.Label with { Align = At.Left };

    public DebugEntry Entry => entry;

    public static DebugRow Make(Component list, DebugEntry entry)
    {
        if (entry.Type is null)
        {
            var button = list.AddButton(entry.Member, ButtonColor.Neutral).WithText(entry.Name, Texts.Label).Sized(height: Height);
            return button.OnClick(entry.Run).Object.Add(new DebugRow(entry, null));
        }
        if (entry.Type == typeof(string[]))
        {
            var lines = list.AddLabel(entry.Member, "", Texts.Caption with { Align = At.Left, Shrinks = false });
            lines.IsVerbatim = true;
            // A space after each comma lets a line of JSON wrap.
            return lines.Object.Add(new DebugRow(entry, () => lines.Text = string.Join("\n\n", (string[])entry.Value!).Replace(",", ", ")));
        }
        var row = list.AddRow(entry.Member, 12, new(20, 0, entry.IsReadOnly ? 20 : 8, 0)).OnLightPanel().Sized(height: Height);
        row.AddLabel("Name", entry.Name, NameStyle).Grow();
        return row.Object.Add(new DebugRow(entry, AddValue(row, entry, entry.Type)));
    }

    /// <summary>Reads the value anew.</summary>
    public void Show() => show?.Invoke();

    static Action AddValue(Component row, DebugEntry entry, Type type)
    {
        if (entry.IsReadOnly)
        {
            var label = row.AddLabel("Value", "", Texts.Label with { Color = Colors.Reward });
            return () => label.Text = entry.Text;
        }
        if (type == typeof(bool))
        {
            var toggle = row.AddCheckbox("Value", changed: isOn =>
            {
                if (isOn != (bool)entry.Value!) entry.Value = isOn;
            }).Sized(Height - 8, Height - 8);
            return () =>
            {
                if (toggle.IsOn != (bool)entry.Value!) toggle.Initialize(!toggle.IsOn);
            };
        }
        if (type.IsEnum) return AddChoice(row, entry, Enum.GetValues(type));
        return AddField(row, entry);
    }

    /// <summary>A click chooses the next member.</summary>
    static Action AddChoice(Component row, DebugEntry entry, Array members)
    {
        var button = row.AddButton("Value", ButtonColor.Secondary).WithText("", Texts.Label).Sized(ValueWidth, Height - 8);
        button.Clicked += () =>
        {
            entry.Value = members.GetValue((Array.IndexOf(members, entry.Value) + 1) % members.Length);
            Show();
        };
        return Show;

        void Show() => button.Text = entry.Text;
    }

    static Action AddField(Component row, DebugEntry entry)
    {
        var field = row.AddTextField("Value", "", 12).Sized(ValueWidth, Height - 8);
        field.Caret!.Dock(Edge.Left, 3, new(0, 8, 0, 8));
        var shown = "";
        field.EditEnded += text =>
        {
            if (text != shown) entry.Text = text;
            Show();
        };
        return () =>
        {
            if (!field.IsEditing) Show();
        };

        void Show() => field.Text = shown = entry.Text;
    }
}
