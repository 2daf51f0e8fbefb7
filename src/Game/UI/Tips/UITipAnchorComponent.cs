using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Owns the tip of its element. The tip goes when the element is switched off or its window begins to close.</summary>
public sealed class UITipAnchorComponent : Component
{
    UITipEntity? lastTip;
    WindowUI? parentWindow;

    /// <summary>The arrow touches its pivot; without one, the middle of the element's edge that faces the bubble.</summary>
    public Rect? Anchor { get; init; }

    public UITip.TipOptions Options { get; set; } = new();

    public UITip.TipAnchor TipAnchor { get => Options.TipAnchor; set => Options = Options with { TipAnchor = value }; }

    /// <summary>Shown when <see cref="Show"/> is given no text.</summary>
    public InGameText? Body { get; init; }

    public InGameText? Header { get; init; }

    public bool ShowOnEnable { get; init; }

    public bool LockShowing { get; set; }

    /// <summary>Whether there is a tip, from the request until it has gone.</summary>
    public bool IsShowing => lastTip is { State: not UITipEntity.UITipEntityState.Closed };

    public void Show(string? body = null, string? header = null)
    {
        if (IsShowing || LockShowing || !IsRunning) return;
        var ui = UIManager.Instance;
        if (lastTip is not null && ui.TipManager.IsDismissedByThisPress(lastTip)) return;
        lastTip = ui.ShowTip(Point(), Options with
        {
            HeaderText = header ?? Localized(Header),
            BodyText = string.IsNullOrEmpty(body) ? Localized(Body) : body,
            Follow = Point,
        });
    }

    public void Close(bool force = false)
    {
        if (IsShowing) lastTip!.Close(force);
    }

    /// <summary>Closes the tip if it shows, and shows it if not.</summary>
    public void RotateStates(string? body = null, string? header = null)
    {
        if (IsShowing) Close();
        else Show(body, header);
    }

    protected override void OnEnabled()
    {
        if (ShowOnEnable) Show();
        parentWindow = Object.GetAbove<WindowUI>();
        parentWindow?.OnCloseStarted += CloseAtOnce;
    }

    protected override void OnDisabled()
    {
        CloseAtOnce();
        parentWindow?.OnCloseStarted -= CloseAtOnce;
        parentWindow = null;
    }

    static string? Localized(InGameText? key) => key is { } text ? TextPresets.GetLocalization(text) : null;

    void CloseAtOnce() => Close(force: true);

    Vector2 Point()
    {
        if (Anchor is not null) return Anchor.Object.Position;
        var side = TipAnchor == UITip.TipAnchor.None ? At.Center : UITip.EdgeOf(TipAnchor) switch
        {
            Edge.Top => At.Bottom,
            Edge.Right => At.Left,
            Edge.Bottom => At.Top,
            _ => At.Right,
        };
        return Object.Rect!.WorldPoint(side);
    }
}
