namespace Dunetrekka.Game;

/// <summary>The tab of a section.</summary>
public sealed class ShopScrollItemUI(Tab tab) : Component
{
    public event Action? ShopScrollItemClick;

    public bool IsSelected { get; private set; }

    public void SetSelected(bool isSelected)
    {
        IsSelected = isSelected;
        if (tab.IsChosen != isSelected) tab.IsChosen = isSelected;
    }

    public void SetText(string text) => tab.Button.Text = text;

    protected override void OnCreated() => tab.Button.Clicked = () => ShopScrollItemClick?.Invoke();
}
