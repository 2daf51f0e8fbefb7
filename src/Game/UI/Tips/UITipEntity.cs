using static Dunetrekka.Game.UITipEntity.UITipEntityState;

namespace Dunetrekka.Game;

/// <summary>One request for a tip, from the asking until its bubble is back in the pool.</summary>
public sealed class UITipEntity
{
    readonly UITip.TipOptions options;
    readonly TipManager manager;
    UITip? tip;

    internal UITipEntity(UITip.TipOptions options, TipManager manager)
    {
        this.manager = manager;
        this.options = options with
        {
            TipStateChanged = options.TipStateChanged + OnTipStateChanged,
            TipClicked = options.TipClicked + OnTipClicked,
        };
    }

    public UITipEntityState State { get; private set; }

    public bool IsUsingFullscreenTransparentButton => options.IsFullscreenTransparentButton;

    internal int RequestFrame { get; } = App.Time.Frame;

    public void Open()
    {
        if (AllowOpen.HasFlag(State) && tip is null) SetState(Opening);
        else App.Log.Info("Opening is not allowed");
    }

    /// <param name="force">At once and from any state; otherwise only an open tip closes, with its animation.</param>
    public void Close(bool force = false)
    {
        if (force) SetState(Closed);
        else if (AllowClose.HasFlag(State) && tip is not null) SetState(Closing);
        else App.Log.Info("Closing is not allowed");
    }

    public void SetState(UITipEntityState state)
    {
        if (state == State) return;
        State = state;
        options.TipStateChanged!(this);
    }

    /// <summary>Its bubble, which is taken from the pool and shown if it has none yet.</summary>
    public UITip GetTip()
    {
        if (tip is not null) return tip;
        var taken = tip = manager.Pool.GetPoolObject<UITip>();
        taken.SetAnimationFinishedCallback(OnAnimationFinished);
        taken.Destroyed += OnTipDestroyed;
        return taken.SetTip(options.Position, options);
    }

    void OnTipStateChanged(UITipEntity _)
    {
        switch (State)
        {
            case Opening:
                GetTip();
                break;
            case Closing when tip is null:
                App.Log.Error("INVESTIGATE! Closing UITipEntity Without UITip");
                break;
            case Closing:
                tip.CloseTip(force: false);
                break;
            case Closed when tip is not null:
                tip.Destroyed -= OnTipDestroyed;
                tip.CloseTip(force: true);
                manager.Pool.ReleasePoolObject(ref tip);
                break;
        }
    }

    void OnAnimationFinished()
    {
        if (State == Opening) SetState(Opened);
        else if (State == Closing) SetState(Closed);
    }

    void OnTipClicked() => SetState(Closing);

    /// <summary>A bubble goes with the parent that it was given.</summary>
    void OnTipDestroyed()
    {
        tip = null;
        SetState(Closed);
    }

    [Flags]
    public enum UITipEntityState
    {
        /// <summary>Asked for, and waiting for the next frame.</summary>
        None = 0,
        Opening = 2,
        Opened = 4,
        Closing = 8,
        Closed = 16,

        AllowOpen = Closed,
        AllowClose = Opened,
        Showing = Opening | Opened | Closing,
    }
}
