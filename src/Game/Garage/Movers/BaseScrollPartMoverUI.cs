using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A card that parts are pulled out of. Its picture follows the pointer, and becomes the part at the panel's edge.</summary>
public abstract class BaseScrollPartMoverUI : BasePartMoverUI, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    /// <summary>A release this far from its press is no tap.</summary>
    public const float PixelsToWindowNotOpen = 30;

    const float PressSize = 1.15f, HoverSize = 1.04f, PressTime = 0.1f, HoverLight = 0.1f, UsedUpAlpha = 0.4f;

    static readonly Color NotAvailableColor = Color.Hex("#C4CCE0");

    Tween? clickTween;
    CarriedIcon? carried;
    bool isUnderPointer, hasCarriedFar;

    public required PartCard Card { get; init; }

    /// <summary>The panel that holds it.</summary>
    public required Rect ItemsPanelRect { get; init; }

    public Image UiImagePart => Card.Picture;

    public RoverPartDataItem Rpdi { get; private set; } = null!;

    public RoverModelElement PartTemplate => Rpdi.ModelElement;

    public string PartId => Rpdi.ID;

    public bool IsUserPart { get; private set; }

    public virtual bool IsAvailable => Count > 0;

    /// <summary>The middle of its picture on the screen.</summary>
    public Vector2 PartImageRect => UiImagePart.Rect.WorldCenter;

    /// <summary>Copies that are left.</summary>
    public virtual int Count
    {
        get;
        set
        {
            field = Math.Max(value, 0);
            ShowStock();
        }
    }

    protected virtual bool CanBeLifted => IsAvailable;

    protected bool IsCarrying => carried is not null;

    public virtual void Initialize(string partId)
    {
        IsUserPart = CoreData.BasicUserProgress!.IsRoverPartBought(partId);
        Rpdi = RoverPartsManager.Instance.GetGameItemByID(partId);
        Card.Part = Rpdi.IconModelElement;
        Card.Rarity = Rpdi.Rarity;
        UnwrapPartInfo();
    }

    public virtual void MakeLockedView() => UiImagePart.Color = ColorPresets.TRANSPARENT_0_5;

    public virtual void MakeNormalView() => UiImagePart.Color = Color.White;

    public virtual void OnPointerDown(PointerEvent news)
    {
        if (!news.IsPrimary) return;
        HasLifted = hasCarriedFar = false;
        Swell(PressSize, Ease.OutBack);
    }

    public virtual void OnPointerUp(PointerEvent news)
    {
        if (!news.IsPrimary) return;
        Swell(isUnderPointer ? HoverSize : 1, Ease.OutQuad);
        if (!news.WasInterrupted && !news.IsStray && !HasLifted && !hasCarriedFar && IsNearPress(news)) OnTap();
    }

    public void OnPointerEnter(PointerEvent news) => Hover(true);

    public void OnPointerExit(PointerEvent news) => Hover(false);

    public override void OnDrag(PointerEvent news)
    {
        if (news != Gesture) return;
        if (!IsCarrying && !HasLifted && CanBeLifted && IsMeantForGrid(news))
        {
            carried = CarriedIcon.Take(UiImagePart, news);
            Swell(1, Ease.OutQuad);
            ShowStock();
        }
        hasCarriedFar |= IsCarrying && !IsNearPress(news);
        base.OnDrag(news);
    }

    /// <summary>Whoever lets go over the grid while a motion kept the part waiting still means to put it there.</summary>
    public override void OnEndDrag(PointerEvent news)
    {
        if (news == Gesture && IsCarrying) TryLift(news);
        base.OnEndDrag(news);
    }

    protected virtual void UnwrapPartInfo() { }

    /// <summary>Whether a drag wants the part, and not the list.</summary>
    protected virtual bool IsMeantForGrid(PointerEvent news) => true;

    protected virtual void OnTap() =>
        UIManager.Instance.OpenWindow(UiWindows.PartProgression, new ConstructorPartWindowConfig { ModelElement = PartTemplate });

    protected virtual void OnPullPartFromPanel(PointerEvent news)
    {
        var icon = carried ?? CarriedIcon.Take(UiImagePart, news);
        carried = null;
        icon.Become(Lift(PartTemplate, news.Position));
        ShowStock();
    }

    protected override void TryLift(PointerEvent news)
    {
        if (CanBeLifted && !ItemsPanelRect.Contains(news.Position)) OnPullPartFromPanel(news);
    }

    protected override void EndGesture()
    {
        carried?.SlideBack(ShowStock);
        carried = null;
        base.EndGesture();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        clickTween?.Kill();
        isUnderPointer = false;
        Card.Object.LocalScale = Vector2.One;
        Card.Get<Image>()!.Effects = default;
    }

    static bool IsNearPress(PointerEvent news) => Vector2.Distance(news.Position, news.PressPosition) < PixelsToWindowNotOpen;

    void ShowStock() => UiImagePart.Color = Count > (IsCarrying ? 1 : 0) ? Color.White
        : IsUserPart || RoverPartsManager.IsPackage(Rpdi) ? Color.White.WithAlpha(UsedUpAlpha) : NotAvailableColor;

    void Hover(bool isUnder)
    {
        isUnderPointer = isUnder;
        Card.Get<Image>()!.Effects = new(Flash: isUnder ? HoverLight : 0);
        Swell(isUnder && Gesture is null ? HoverSize : 1, Ease.OutQuad);
    }

    void Swell(float size, Ease ease)
    {
        clickTween?.Kill();
        clickTween = Card.Object.TweenScale(size, PressTime).Eased(ease).InRealTime();
    }
}
