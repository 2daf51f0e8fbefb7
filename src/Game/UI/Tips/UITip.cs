using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The bubble of a tip. Its object stands on the point that the arrow touches, so that it grows out of the arrow.</summary>
public sealed partial class UITip(Bubble bubble, Label header, UIBubbleWindowAnimation animation) : Component, UIPool.IPoolObject, IBeforeDraw
{
    public const int DEFAULT_WIDTH = 450, DEFAULT_HEIGHT = -1;

    Vector2 placedAt, placedOnScreen;

    public TipOptions Options { get; private set; } = new();

    /// <summary>Called when the bubble has come, and when it has gone.</summary>
    public Action? AnimationFinished { get; set; }

    public UITip SetTip(Vector2 targetWorldPosition, TipOptions options)
    {
        Options = options with { Position = targetWorldPosition };
        header.Object.Active = !string.IsNullOrEmpty(options.HeaderText);
        Write(header, options.HeaderText, DEFAULT_HEIGHT);
        Write(bubble.Label, options.BodyText, options.BodyHeight ?? DEFAULT_HEIGHT);
        animation.WindowCanvas.CatchesPointer = options.IsBlockingRaycast;
        if (options.ParentTransform is { } parent) Object.SetParent(parent, keepPlace: false);
        Object.Active = true;
        Object.MoveToLast();
        Place(Target);
        if (options.SkipOpenAnimation) ReportFinished();
        else animation.StartOpenAnimation();
        return this;
    }

    public void CloseTip(bool force)
    {
        if (!force)
        {
            animation.StartCloseAnimation();
            return;
        }
        animation.KillAnimation();
        EnableArrow(TipAnchor.None);
        Object.Active = false;
    }

    public void EnableArrow(TipAnchor anchor)
    {
        bubble.Arrow.Object.Active = anchor != TipAnchor.None;
        if (anchor != TipAnchor.None) bubble.PutArrow(EdgeOf(anchor), Along(anchor));
    }

    /// <summary>The bubble's arrow. One serves all sides.</summary>
    public Image? GetImage(TipAnchor anchor) => anchor == TipAnchor.None ? null : bubble.Arrow.Get<Image>();

    public void SetAnimationFinishedCallback(Action callback) => AnimationFinished += callback;

    public void ResetObject()
    {
        Options = new();
        AnimationFinished = null;
        header.Text = bubble.Label.Text = "";
        animation.KillAnimation();
        animation.Reset();
        EnableArrow(TipAnchor.None);
    }

    public void BeforeDraw()
    {
        var target = Target;
        if (target != placedAt || App.Screen.Size != placedOnScreen) Place(target);
    }

    /// <summary>The edge of the bubble that the arrow stands on.</summary>
    internal static Edge EdgeOf(TipAnchor anchor) => anchor switch
    {
        <= TipAnchor.UpRight => Edge.Top,
        <= TipAnchor.RightLower => Edge.Right,
        <= TipAnchor.DownLeft => Edge.Bottom,
        _ => Edge.Left,
    };

    protected override void OnCreated()
    {
        animation.OnFinishOpen += ReportFinished;
        animation.OnFinishClose += ReportFinished;
        bubble.OnClick(() => Options.TipClicked?.Invoke());
    }

    Vector2 Target => Options.ParentTransform?.Position ?? Options.Follow?.Invoke() ?? Options.Position;

    static float Along(TipAnchor anchor) => anchor switch
    {
        TipAnchor.UpLeft or TipAnchor.DownLeft or TipAnchor.RightLower or TipAnchor.LeftLower => 0,
        TipAnchor.UpRight or TipAnchor.DownRight or TipAnchor.RightUpper or TipAnchor.LeftUpper => 1,
        _ => 0.5f,
    };

    void Write(Label label, string? text, int height)
    {
        label.Text = text ?? "";
        label.Style = label.Style with { Align = Options.TextAlignmentOptions };
        var room = label.Sized(Options.BodyWidth ?? DEFAULT_WIDTH).Get<LayoutElement>()!;
        room.MinHeight = room.PreferredHeight = height;
    }

    /// <summary>Finds the place that the bubble has at its full size, whatever size it has now.</summary>
    void Place(Vector2 target)
    {
        placedAt = target;
        placedOnScreen = App.Screen.Size;
        var scale = Object.LocalScale;
        Object.LocalScale = Vector2.One;
        Object.Position = target;
        EnableArrow(Options.TipAnchor);
        if (Options.TipAnchor == TipAnchor.None) bubble.CenterOn(target);
        else bubble.PointAt(target);
        Object.LocalScale = scale;
    }

    void ReportFinished() => AnimationFinished?.Invoke();

    /// <summary>Where on the bubble its arrow stands: with <see cref="Up"/> the bubble hangs below what it is about.</summary>
    public enum TipAnchor
    {
        None = -1,
        UpLeft, Up, UpRight,
        RightUpper, Right, RightLower,
        DownRight, Down, DownLeft,
        LeftLower, Left, LeftUpper,
    }
}
