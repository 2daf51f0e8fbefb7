using System.Numerics;
using static Dunetrekka.Game.UITipEntity.UITipEntityState;

namespace Dunetrekka.Game;

/// <summary>
/// Shows any number of tips on its object. Requests to open and to close wait for its step in the frame, so that no handler of a
/// tip runs within the call that asked.
/// </summary>
public sealed class TipManager : Component, IUpdate
{
    readonly List<UITipEntity> tipsToOpen = [], showing = [];
    readonly Queue<(UITipEntity Tip, bool Force)> tipsToClose = [];

    /// <summary>What the press that is still going on has closed.</summary>
    readonly List<UITipEntity> dismissed = [];

    public UIPool Pool { get; } = new();

    public UITipEntity OpenTip(UITip.TipOptions options)
    {
        var tip = new UITipEntity(
            options with { TipStateChanged = options.TipStateChanged + OnTipStateChanged, Follow = options.Follow ?? StickTo(options.Position) },
            this);
        tipsToOpen.Add(tip);
        return tip;
    }

    /// <summary>Closes tips, and drops requests that still wait.</summary>
    public void CloseTips(bool force, Func<UITipEntity, bool>? predicate = null)
    {
        foreach (var tip in showing.Concat(tipsToOpen).ToArray())
            if (predicate?.Invoke(tip) ?? true) CloseTip(tip, force || tip.State == None);
    }

    public void CloseTip(UITipEntity tip, bool force)
    {
        if (!tipsToClose.Contains((tip, force))) tipsToClose.Enqueue((tip, force));
    }

    /// <summary>Carries out the requests to close.</summary>
    public void CloseTips()
    {
        for (var left = tipsToClose.Count; left > 0 && tipsToClose.TryDequeue(out var next); left--) next.Tip.Close(next.Force);
    }

    /// <summary>Carries out the requests to open that were made before this frame.</summary>
    public void OpenTips()
    {
        while (tipsToOpen is [var next, ..] && next.RequestFrame < App.Time.Frame)
        {
            tipsToOpen.RemoveAt(0);
            next.Open();
        }
    }

    public void OnTipStateChanged(UITipEntity tip)
    {
        tipsToOpen.Remove(tip);
        if ((tip.State & Showing) == 0) showing.Remove(tip);
        else if (!showing.Contains(tip)) showing.Add(tip);
    }

    public void Update()
    {
        if (App.Input.Primary.WentDown) Dismiss();
        if (!App.Input.Primary.IsDown) dismissed.Clear();
        CloseTips();
        OpenTips();
    }

    internal bool IsDismissedByThisPress(UITipEntity tip) => dismissed.Contains(tip);

    protected override void OnCreated() => Pool.AddPool(this.AddPrototype(at => at.AddTipBubble("Tip")));

    void Dismiss()
    {
        foreach (var tip in showing.Where(tip => tip.IsUsingFullscreenTransparentButton))
        {
            dismissed.Add(tip);
            CloseTip(tip, force: false);
        }
    }

    /// <summary>Keeps a point on the piece that lies under it, or else at its share of the screen.</summary>
    static Func<Vector2> StickTo(Vector2 point)
    {
        List<Graphic> hits = [];
        App.Interface.HitsAt(point, hits);
        var piece = hits.Find(hit => hit.Object.GetAbove<UITip>() is null)?.Object;
        var onPiece = piece?.WorldToLocal(point) ?? default;
        var share = point / App.Screen.Size;
        return () => piece is { IsDestroyed: false, ActiveInTree: true } ? piece.LocalToWorld(onPiece) : share * App.Screen.Size;
    }
}
