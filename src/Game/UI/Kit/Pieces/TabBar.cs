namespace Dunetrekka.Game;

/// <summary>A row of tabs of which one is chosen.</summary>
public sealed class TabBar(Stack row) : Component
{
    readonly List<Tab> tabs = [];

    /// <summary>Called with the new index when the player has chosen another tab.</summary>
    public Action<int>? Changed { get; set; }

    public IReadOnlyList<Tab> Tabs => tabs;

    public int Chosen
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < tabs.Count; i++) tabs[i].IsChosen = i == value;
        }
    }

    /// <summary>Adds a tab. The first one is chosen until told otherwise.</summary>
    public Tab AddTab(string name, string text, Sprite? picture = null)
    {
        var index = tabs.Count;
        var button = Kit.AddTabButton(row, name);
        if (picture is not null) button.WithPicture(picture);
        var tab = button.WithText(text).Object.Add(new Tab(button));
        tabs.Add(tab);
        tab.IsChosen = index == Chosen;
        button.Clicked += () =>
        {
            if (index == Chosen) return;
            Chosen = index;
            Changed?.Invoke(index);
        };
        return tab;
    }
}
