using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>
/// The gallery's front door: a list of all exhibits beside the chosen one. Escape gives the exhibit the whole window and
/// brings the list back.
/// </summary>
sealed class Browser : Component, IUpdate
{
    const float Width = 480;

    readonly List<(Exhibit Exhibit, CustomButton Button)> entries = [];
    readonly List<(ExhibitGroup Group, Label Heading)> headings = [];
    Stack panel = null!;
    TextInput filter = null!;
    Label filterHint = null!;
    string filtered = "";
    Scene? shown;

    /// <summary>Before an open window hears of the key and closes.</summary>
    public override int Order => -100;

    public static void Open(Exhibit first, bool isListOpen, string language = Languages.English)
    {
        TextPresets.ApplyLanguage(language);
        var canvas = App.Scenes.Active.AddCanvas("Gallery");
        canvas.SortingOrder = 1000;
        App.Scenes.KeepForever(canvas.Object);
        var browser = canvas.Object.Add<Browser>();
        browser.panel.Object.Active = isListOpen;
        browser.Show(first);
    }

    public void Update()
    {
        if (App.Input.WentDown(Key.Escape) && !HasWindow() && !ClosePopup()) panel.Object.Active = !panel.Object.Active;
        if (filter.Text != filtered) Filter(filter.Text);
        filterHint.Enabled = filter.Text == "" && !filter.IsEditing;
        MakeRoom(panel.Object.Active ? Width : 0);
    }

    protected override void OnCreated()
    {
        panel = this.AddColumn("List", 16, new(40, 48, 40, 48), stretches: true).InFrame().Dock(Edge.Left, Width);
        panel.AddLabel("Title", "Gallery", Texts.Title);
        filter = panel.AddTextField("Filter");
        filterHint = filter.AddLabel("Hint", "Type to filter", Texts.Label.Quiet with { Align = At.Left }).Stretch(new(24, 0, 24, 0));
        var list = panel.AddScrollList("Exhibits", 8).Grow();
        foreach (var group in Exhibits.Groups)
        {
            var heading = list.Rows.AddLabel(group.Name, group.Name, Texts.Label.Quiet with { Align = At.BottomLeft });
            headings.Add((group, heading.Sized(height: 48)));
            foreach (var exhibit in group.Exhibits)
            {
                var button = list.Rows.AddButton(exhibit.Name, ButtonColor.Neutral).WithText(exhibit.Name, Texts.Section).Sized(height: 72);
                entries.Add((exhibit, button.OnClick(() => Show(exhibit))));
            }
        }
        panel.AddLabel("Hint", "Escape: whole window and back", Texts.Caption);
    }

    void Show(Exhibit exhibit)
    {
        foreach (var (other, button) in entries) button.Face = Art.Kit(other == exhibit ? "button_primary" : "button_neutral");
        StopRoutines();
        StartRoutine(Change(exhibit));
    }

    IEnumerator<Wait> Change(Exhibit exhibit)
    {
        if (shown is not null)
        {
            var leaving = App.Scenes.UnloadAsync(shown);
            yield return Wait.Until(() => leaving.IsDone);
        }
        App.Scenes.Register(new(exhibit.Name, _ => { }));
        App.Scenes.Active = shown = App.Scenes.Load(exhibit.Name);
        exhibit.Build();
    }

    void Filter(string text)
    {
        filtered = text;
        foreach (var (group, heading) in headings)
        {
            heading.Object.Active = group.Exhibits.Any(exhibit => Matches(group, exhibit));
            foreach (var (exhibit, button) in entries)
                if (group.Exhibits.Contains(exhibit)) button.Object.Active = Matches(group, exhibit);
        }

        bool Matches(ExhibitGroup group, Exhibit exhibit) =>
            $"{group.Name} {exhibit.Name}".Contains(text, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>Keeps interface exhibits clear of what the list takes at the left.</summary>
    void MakeRoom(float taken)
    {
        var room = Object.Rect!.Size with { X = Object.Rect.Width - taken };
        foreach (var stage in App.Scenes.FindAll<Stage>())
        {
            var fit = room / stage.Object.Rect!.Size;
            stage.Object.LocalScale = new(Math.Min(1, Math.Min(fit.X, fit.Y)));
            stage.Object.Rect.AnchoredPosition = new(taken / 2, 0);
        }
        foreach (var popup in App.Scenes.FindAll<Popup>()) popup.Frame.Rect.AnchoredPosition = new(taken / 2, 0);
    }

    static bool HasWindow() => App.Scenes.FindAll<UIManager>().Any(ui => ui.HasOpenWindow);

    static bool ClosePopup()
    {
        if (App.Scenes.FindAll<Popup>().LastOrDefault() is not { } popup) return false;
        popup.Close();
        return true;
    }
}
