using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// Moves its content under the finger, with momentum and elastic edges. From its first step on a drag keeps the point
/// that was pressed under the finger.
/// </summary>
public sealed partial class StrongScrollRect : Component, ILateUpdate, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    Bounds viewArea;
    Bounds contentArea;
    Vector2 dragStart;
    Vector2 contentAtDragStart;
    bool isDragged;
    (Bounds View, Bounds Content, Vector2 Position) announced;

    public delegate void ScrollRectEvent(Vector2 normalizedPosition);

    /// <summary>Raised when anything moved or changed its size.</summary>
    public event ScrollRectEvent? OnValueChanged;

    /// <summary>What moves; it lies below the viewport.</summary>
    public Rect? Content { get; set => Change(ref field, value); }

    /// <summary>Where the content shows; without one, this object's own rectangle.</summary>
    public Rect? Viewport { get; set => Change(ref field, value); }

    public bool Horizontal { get; set; } = true;

    public bool Vertical { get; set; } = true;

    public MovementType MovementType { get; set; } = MovementType.Elastic;

    /// <summary>About how many seconds the content takes to spring back.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Whether the content goes on moving after a release.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Share of the speed that is left after a second.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Canvas units for each unit of the wheel; a negative one turns the direction round.</summary>
    public float ScrollSensitivity { get; set; } = 1;

    /// <summary>Canvas units per second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>What shows of the content: 0 its left or lower end, 1 its right or upper end.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalNormalizedPosition, VerticalNormalizedPosition);
        set
        {
            HorizontalNormalizedPosition = value.X;
            VerticalNormalizedPosition = value.Y;
        }
    }

    public float HorizontalNormalizedPosition { get => NormalizedPositionOn(0); set => SetNormalizedPosition(value, 0); }

    public float VerticalNormalizedPosition { get => NormalizedPositionOn(1); set => SetNormalizedPosition(value, 1); }

    public Rect ViewRect => Viewport ?? Object.Rect!;

    public bool IsActive => IsRunning && Content.IsAlive();

    public void StopMovement() => Velocity = Vector2.Zero;

    public void OnPotentialDrag(PointerEvent news)
    {
        if (news.IsPrimary) StopMovement();
    }

    public void OnBeginDrag(PointerEvent news)
    {
        if (!news.IsPrimary || !IsActive) return;
        Measure();
        dragStart = ViewRect.Object.WorldToLocal(news.PressPosition);
        contentAtDragStart = Content!.AnchoredPosition;
        isDragged = true;
    }

    public void OnDrag(PointerEvent news)
    {
        if (!news.IsPrimary || !IsActive || ViewRect.Object.ToWorld.GetDeterminant() == 0) return;
        Measure();
        var target = contentAtDragStart + ViewRect.Object.WorldToLocal(news.Position) - dragStart;
        var overshoot = WayBackInside(target - Content!.AnchoredPosition);
        target += overshoot;
        if (MovementType == MovementType.Elastic) target -= Rubber(overshoot, viewArea.Size);
        SetContentAnchoredPosition(target);
    }

    public void OnEndDrag(PointerEvent news)
    {
        if (news.IsPrimary) isDragged = false;
    }

    public void OnScroll(PointerEvent news)
    {
        if (!IsActive) return;
        EnsureLaidOut();
        Measure();
        var way = news.Scroll with { Y = -news.Scroll.Y };
        if (Vertical && !Horizontal) way = new(0, Math.Abs(way.X) > Math.Abs(way.Y) ? way.X : way.Y);
        if (Horizontal && !Vertical) way = new(Math.Abs(way.Y) > Math.Abs(way.X) ? way.Y : way.X, 0);
        way *= ScrollSensitivity;
        if (MovementType == MovementType.Clamped) way += WayBackInside(way);
        SetContentAnchoredPosition(Content!.AnchoredPosition + way);
    }

    public void LateUpdate()
    {
        if (!Content.IsAlive()) return;
        EnsureLaidOut();
        Measure();
        ShowNeededBars();

        var overshoot = WayBackInside(Vector2.Zero);
        if (isDragged) FollowSpeed(App.Time.RealDelta);
        else if (!IsSame(overshoot, Vector2.Zero) || Velocity != Vector2.Zero) overshoot = Glide(overshoot, App.Time.RealDelta);
        Announce(overshoot);
    }

    protected override void OnEnabled() => Object.Rect!.MarkLayoutChanged();

    protected override void OnDisabled()
    {
        isDragged = isLaidOut = false;
        StopMovement();
    }

    void Announce(Vector2 overshoot)
    {
        var position = Content!.AnchoredPosition;
        if (IsSame(viewArea, announced.View) && IsSame(contentArea, announced.Content) && IsSame(position, announced.Position)) return;
        if (!IsSame(contentArea.Size, announced.Content.Size)) Object.Rect!.MarkLayoutChanged();
        UpdateBars(overshoot);
        OnValueChanged?.Invoke(NormalizedPosition);
        Remember();
    }

    void Remember() => announced = (viewArea, contentArea, Content?.AnchoredPosition ?? Vector2.Zero);
}
