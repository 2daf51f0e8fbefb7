using INotifyPropertyChanged = System.ComponentModel.INotifyPropertyChanged;

namespace Dunetrekka.Game;

/// <summary>
/// Lists what an options object offers, beside the game, which runs on. F1 opens and closes it; until then nothing of it is there.
/// </summary>
public sealed class DebugConsole(INotifyPropertyChanged options) : Component, IUpdate
{
    const float Width = 600, SecondsBetweenLooks = 0.5f;

    readonly List<(Accordion Header, DebugRow[] Rows)> categories = [];
    Stack? panel;
    TextInput filter = null!;
    Label hint = null!;
    string filtered = "";
    double nextLook;

    public static DebugConsole Make(INotifyPropertyChanged options)
    {
        var canvas = App.Scenes.Active.AddCanvas("Debug");
        canvas.SortingOrder = FaderController.OrderAboveCovers + 1;
        return canvas.Object.Add(new DebugConsole(options));
    }

    public void Toggle()
    {
        if (panel is null) Compose();
        else panel.Object.Active = !panel.Object.Active;
        if (!panel!.Object.Active) return;
        App.Interface.Selected = filter;
        nextLook = 0;
    }

    public void Update()
    {
        if (App.Input.WentDown(Key.F1)) Toggle();
        if (panel is not { Object.Active: true }) return;
        hint.Enabled = filter.Text == "";
        if (filter.Text != filtered) Filter();
        if (App.Time.RealNow < nextLook) return;
        nextLook = App.Time.RealNow + SecondsBetweenLooks;
        Show(null);
    }

    void Compose()
    {
        panel = this.AddColumn("Panel", 12, new(32, 36, 32, 36), stretches: true).InFrame().Dock(Edge.Right, Width);
        filter = panel.AddTextField("Filter");
        hint = filter.AddLabel("Hint", "Type to filter", Texts.Label.Quiet with { Align = At.Left }).Stretch(new(24, 0, 24, 0));
        var list = panel.AddScrollList("Entries", 8).Grow();
        foreach (var category in DebugEntry.Of(options).GroupBy(entry => entry.Category))
        {
            var header = list.Rows.AddAccordion(category.Key, "settings", category.Key, _ => Filter()).Sized(height: 64);
            categories.Add((header, [.. category.Select(entry => DebugRow.Make(list.Rows, entry))]));
        }
        Filter();
        options.PropertyChanged += (_, news) => Show(news.PropertyName);
    }

    /// <summary>Everything that fits the written words, or else the categories with what is in the open ones.</summary>
    void Filter()
    {
        filtered = filter.Text;
        nextLook = 0;
        foreach (var (header, rows) in categories)
        {
            foreach (var row in rows) row.Object.Active = filtered == "" ? header.IsOpen : Fits(row.Entry);
            header.Object.Active = filtered == "" || rows.Any(row => row.Object.Active);
        }

        bool Fits(DebugEntry entry) => $"{entry.Category} {entry.Name}".Contains(filtered, StringComparison.OrdinalIgnoreCase);
    }

    /// <param name="member">None for all.</param>
    void Show(string? member)
    {
        foreach (var (_, rows) in categories)
            foreach (var row in rows)
                if (row.Object.ActiveInTree && (member ?? row.Entry.Member) == row.Entry.Member) row.Show();
    }
}
