namespace Dunetrekka.Game;

/// <summary>A view that is opened only through <see cref="UIManager.OpenWindow"/>.</summary>
public abstract class WindowUI : ViewUI
{
    /// <summary>Whether the view below steps back while this window is open.</summary>
    public bool HideViewBelow { get; init; }

    /// <summary>Opens beside the other windows, whatever is open.</summary>
    public bool IgnoreHierarchy { get; set; }

    /// <summary>The name of the window that was uppermost when this one was asked for.</summary>
    public string? Parent { get; private set; }

    /// <summary>How many windows were open when this one was asked for.</summary>
    public int Level { get; private set; }

    public void SetHierarchyProperty(int level, string? parent)
    {
        Level = level;
        Parent = parent;
    }

    public void DescLevel() => Level--;

    /// <summary>Whether each opening is reported to the analytics.</summary>
    protected virtual bool IsTrackable => true;

    public override void Open(bool isForce = false)
    {
        if (IsTrackable) AnalyticsManager.TrackOpenWindow(Object.Name);
        base.Open(isForce);
    }

    /// <summary>The window above has closed and this one is the uppermost again.</summary>
    public virtual void OnCloseHigherWindow() { }

    /// <summary>Takes what the window is about, before it opens.</summary>
    public virtual void SetWindowConfig(BaseWindowConfig config) { }

    public override string ToString() => $"Level: {Level}; Parent: {Parent}; Name: {Object.Name}";
}
