using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>One pointer's way over the interface: what it hovers over, holds and drags. Things that are gone hear nothing more.</summary>
sealed class PointerTrack(Pointer pointer)
{
    /// <summary>A press becomes a drag after this share of the screen's height.</summary>
    const float DragThreshold = 0.01f;

    /// <summary>A press so soon after a click, and within this share of the screen's height, is the second half of a double click.</summary>
    const double DoubleClickSeconds = 0.4;
    const float DoubleClickWay = 0.03f;

    /// <summary>Presses that lie farther apart are meant for different things; no hand is quite still.</summary>
    const float RunWay = 0.1f;

    /// <summary>Nobody clicks on what has been there for so short a time.</summary>
    const double UnseenSeconds = 0.2;

    readonly PressRun run = new();
    SceneObject? hovered;
    SceneObject? hoveredAtPress;
    SceneObject? pressed;
    SceneObject? clickable;
    SceneObject? draggable;
    bool isHeld;
    bool isDragging;
    (SceneObject? Target, Vector2 Place, double Time) lastClick = (null, default, double.NegativeInfinity);

    public PointerEvent News { get; } = new() { PointerId = pointer.Id, Position = pointer.Position };

    /// <summary>The mouse always hovers; a finger or another button counts from press to release.</summary>
    public bool NeedsAttention => pointer.Id == Pointer.LeftButton || pointer.IsDown || pointer.WentUp || isHeld;

    public void Advance(SceneObject? under)
    {
        ForgetWhatIsGone();
        News.Delta = pointer.Position - News.Position;
        News.Position = pointer.Position;
        News.WasInterrupted = pointer.WasInterrupted;

        if (isHeld && News.Delta != Vector2.Zero) Drag();
        if (News.IsPrimary) Hover(under);
        if (isHeld && pointer.WentUp) Release(under);
        if (pointer.WentDown) Press(under);
        if (isHeld && !pointer.IsDown) Release(under);
        if (pointer.Id > Pointer.MiddleButton && !pointer.IsDown) Hover(null);
    }

    void ForgetWhatIsGone()
    {
        Forget(ref hovered);
        Forget(ref pressed);
        Forget(ref clickable);
        Forget(ref draggable);
        isDragging &= draggable is not null;
    }

    static void Forget(ref SceneObject? item)
    {
        if (item is { ActiveInTree: false }) item = null;
    }

    void Hover(SceneObject? under)
    {
        var next = Nearest<IPointerEnter, IPointerExit>(under);
        if (isHeld && next != hoveredAtPress) next = null;
        if (next == hovered) return;
        News.SendTo<IPointerExit>(hovered, static (it, news) => it.OnPointerExit(news));
        hovered = next;
        News.SendTo<IPointerEnter>(hovered, static (it, news) => it.OnPointerEnter(news));
    }

    void Press(SceneObject? under)
    {
        isHeld = true;
        hoveredAtPress = hovered;
        pressed = Nearest<IPointerDown, IPointerUp>(under);
        clickable = Nearest<IPointerClick>(under);
        var target = Nearest<IPointerDown, IPointerClick>(under);
        run.Add(isFarOff: !IsWithin(RunWay, News.PressPosition));
        News.IsStray = IsStray(target) && (clickable is null || clickable != Nearest<IEagerClick>(under))
            || clickable?.Get<WaryButton>() is { IsRunning: true } wary && !run.HasRead(wary);
        if (News.IsStray) clickable = null;
        else lastClick = (target, pointer.Position, App.Time.RealNow);
        draggable = Nearest<IBeginDrag, IDrag>(under);
        News.PressPosition = News.Position;
        News.Delta = Vector2.Zero;
        News.DragsAtOnce = false;

        if (News.IsPrimary) App.Interface.Selected = under?.GetAbove<Control>();
        News.SendTo<IPointerDown>(pressed, static (it, news) => it.OnPointerDown(news));
        News.SendTo<IPotentialDrag>(draggable, static (it, news) => it.OnPotentialDrag(news));
    }

    /// <param name="way">A share of the screen's height.</param>
    bool IsWithin(float way, Vector2 place) => Vector2.Distance(pointer.Position, place) < way * App.Screen.Size.Y;

    bool IsStray(SceneObject? target)
    {
        var now = App.Time.RealNow;
        var screenSince = App.Interface.ScreenSince;
        if (now - screenSince < UnseenSeconds) return true;
        var isSecondHalf = now - lastClick.Time < DoubleClickSeconds && IsWithin(DoubleClickWay, lastClick.Place);
        return isSecondHalf && lastClick.Target is not null && (target != lastClick.Target || screenSince >= lastClick.Time);
    }

    void Drag()
    {
        if (draggable is null) return;
        if (!isDragging)
        {
            var threshold = News.DragsAtOnce ? 0 : DragThreshold * App.Screen.Size.Y;
            if (Vector2.Distance(News.Position, News.PressPosition) < threshold) return;
            clickable = null;
            if (draggable != pressed) LetGo();
            isDragging = true;
            News.SendTo<IBeginDrag>(draggable, static (it, news) => it.OnBeginDrag(news));
        }
        News.SendTo<IDrag>(draggable, static (it, news) => it.OnDrag(news));
    }

    void Release(SceneObject? under)
    {
        isHeld = false;
        LetGo();
        if (clickable is not null && !pointer.WasInterrupted && clickable == Nearest<IPointerClick>(under))
            News.SendTo<IPointerClick>(clickable, static (it, news) => it.OnPointerClick(news));
        if (isDragging) News.SendTo<IEndDrag>(draggable, static (it, news) => it.OnEndDrag(news));
        clickable = null;
        draggable = null;
        isDragging = false;
    }

    void LetGo()
    {
        News.SendTo<IPointerUp>(pressed, static (it, news) => it.OnPointerUp(news));
        pressed = null;
    }

    public static SceneObject? Nearest<T>(SceneObject? from) => Nearest<T, T>(from);

    /// <summary>The nearest object upwards that handles one of two kinds of event.</summary>
    static SceneObject? Nearest<T, TOr>(SceneObject? from)
    {
        for (var item = from; item is not null; item = item.Parent)
            for (var i = 0; i < item.Components.Count; i++)
                if (item.Components[i] is { IsRunning: true } and (T or TOr)) return item;
        return null;
    }
}
