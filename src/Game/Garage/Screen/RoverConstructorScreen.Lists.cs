using System.Numerics;
using R3;
using static Dunetrekka.Contract.RoverPartCategories;

namespace Dunetrekka.Game;

/// <summary>The part lists, and where parts return to.</summary>
partial class RoverConstructorScreen
{
    static readonly (string Icon, InGameText Title, RoverPartCategories[] Categories)[] Groups =
    [
        ("cat_cockpits", InGameText.UI_COCKPITS, [Cockpit]),
        ("cat_wheels", InGameText.UI_WHEELS, [RoverPartCategories.Wheel]),
        ("capacity", InGameText.UI_BATTERY, [Battery]),
        ("cat_gadgets", InGameText.UI_UTILITY, [None, RoverPartCategories.Engine, RoverPartCategories.Turbine, Exhaust, Gyroscope]),
        ("cat_frames", InGameText.UI_FRAMES, [RoverPartCategories.Frame]),
    ];

    readonly OrderedDictionary<string, ScrollPartMoverUI> scrollPartsViews = [];
    readonly CompositeDisposable partScrollSubscriber = [];
    ScrollList partsScroll = null!;
    PartsCategorySelectUI[] categories = [];
    Tween? scrolling;

    /// <summary>The items of the player's own parts, in their order.</summary>
    public IReadOnlyDictionary<string, ScrollPartMoverUI> ScrollPartsViews => scrollPartsViews;

    Rect ScrollContent => partsScroll.Scroll.Content!;

    Rect ScrollViewPort => partsScroll.Scroll.Viewport!;

    public ScrollPartMoverUI? GetPartMover(string partId) => scrollPartsViews.GetValueOrDefault(partId);

    public void SetPartsScrollEnable(bool isEnabled) => partsScroll.Scroll.Enabled = isEnabled;

    public Vector2 GetPartScreenHomePosition(RoverModelElement element) => GetPartScreenHomePosition(element.ID);

    /// <summary>Where on the screen a part belongs that isn't on the grid: on its item, or on what hides that.</summary>
    public Vector2 GetPartScreenHomePosition(string partId)
    {
        if (tasks.GetTaskUiHomePosition(partId) is { } cargo) return cargo;
        if (ConstructorScreenState != ConstructorScreenStateType.Parts || GetPartMover(partId) is not { } item)
            return partsButton.Object.Rect!.WorldCenter;

        var category = categories.First(one => one.PartInCurrentCategory(partId));
        var view = ScrollViewPort.WorldArea;
        return Vector2.Clamp(category.IsSelected ? item.PartImageRect : category.Header.WorldCenter, view.Min, view.Max);
    }

    /// <summary>Opens an item's accordion and brings the item as near to the middle as the list goes.</summary>
    public IEnumerator<Wait> DelayedScroll(ScrollPartMoverUI item)
    {
        categories.FirstOrDefault(category => category.IsPartContains(item))?.SetCategoryStateInstant(true);
        App.Interface.LayOutNow();
        ScrollTo(DepthOf(item.Object.Rect!.WorldCenter) - ScrollViewPort.Height / 2, ScrollContent.Height, seconds: 0);
        yield return Wait.EndOfFrame;
    }

    void InitConstructorParts()
    {
        partScrollSubscriber.Clear();
        Observable.EveryValueChanged(Progress, progress => progress.RoverParts.Value.Count)
            .Subscribe(_ => InstancePartsScroll()).AddTo(partScrollSubscriber);
        garage.CountChanges.Subscribe(change => OnGridPartsChange(change.Id)).AddTo(partScrollSubscriber);
    }

    void InstancePartsScroll()
    {
        scrollPartsViews.Clear();
        foreach (var (category, kind) in categories.Zip(Groups))
            foreach (var item in category.UpdateData(kind.Categories)) scrollPartsViews[item.PartId] = item;
    }

    void OnGridPartsChange(string partId)
    {
        hand.HideAll();
        CheckPlayButtonStatus();
        GetPartMover(partId)?.CountAgain();
    }

    /// <summary>Scrolls just so far that the own parts of an accordion which opens can be seen, from its header on.</summary>
    void BringIntoView(PartsCategorySelectUI category, float seconds)
    {
        var header = category.Header;
        var margin = partsScroll.Rows.Padding.Top;
        var top = DepthOf(header.WorldCenter) - header.Height / 2;
        var wanted = Math.Min(top + header.Height + category.OwnedHeight + margin - ScrollViewPort.Height, top - margin);
        if (wanted > ScrollContent.AnchoredPosition.Y)
            ScrollTo(wanted, ScrollContent.Height - category.ShownHeight + category.OpenHeight, seconds);
    }

    /// <summary>How far below the top of the lists a point of the screen lies.</summary>
    float DepthOf(Vector2 point) => ScrollContent.Area.Max.Y - ScrollContent.Object.WorldToLocal(point).Y;

    void ScrollTo(float depth, float contentHeight, float seconds)
    {
        scrolling?.Kill();
        partsScroll.Scroll.StopMovement();
        depth = Math.Max(0, Math.Min(depth, contentHeight - ScrollViewPort.Height));
        scrolling = ScrollContent.TweenAnchoredY(depth, seconds).Eased(Ease.OutQuint).InRealTime();
        if (seconds == 0) scrolling.Complete();
    }
}
