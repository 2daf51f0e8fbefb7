using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets tabs scroll the shop to their sections, and lights the one whose section is in view.</summary>
public sealed class ShopScrollUI(TabBar bar, StrongScrollRect scroll) : Component
{
    const float TransitionSeconds = 0.4f, IntoSection = 1.01f;

    /// <summary>The room that is left beside a section that was scrolled to.</summary>
    const float Margin = 16;

    readonly List<ShopScrollItem> items = [];
    Tween? transition;

    /// <summary>Where a click on a tab has taken the list. That tab stays lit for as long as the list stays there.</summary>
    float? restingPlace;

    /// <summary>Goes to its section as soon as all have their places.</summary>
    ShopScrollItem? goal;

    public IReadOnlyList<ShopScrollItem> Items => items;

    Rect Content => scroll.Content!;

    float Way => Math.Max(0, Content.Width - scroll.ViewRect.Width);

    public ShopScrollItemUI AddTab(InGameText text, Sprite icon, Component section)
    {
        var index = items.Count;
        var tab = bar.AddTab(section.Object.Name, "", icon).ShareRoom();
        tab.Button.Body.Padding = new(12, 8, 16, 4);
        tab.Button.Body.Spacing = 8;
        var view = tab.Object.Add(new ShopScrollItemUI(tab));
        view.ShopScrollItemClick += () => OnShopScrollItemClicked(index);
        items.Add(new(text, section.Object.Rect!, view));
        return view;
    }

    /// <summary>Back to the left end, at once.</summary>
    public void Rewind()
    {
        goal = null;
        MoveFreely();
        Content.AnchoredPosition = Content.AnchoredPosition with { X = 0 };
    }

    /// <summary>Lets an opening shop slide to a section, as a click on its tab does.</summary>
    public void GoTo(Component section)
    {
        goal = items.Find(item => item.Transform == section.Object.Rect);
        UpdateDetectionValues();
    }

    /// <summary>To be called when sections have come, gone or changed their width.</summary>
    public void UpdateDetectionValues()
    {
        foreach (var item in items) item.View.Object.Active = item.IsShown;
        if (IsRunning) this.StartRoutine(MeasureAfterLayout());
    }

    public void TransitionTo(float x, Action onComplete)
    {
        MoveFreely();
        transition = Content.TweenAnchoredX(x, TransitionSeconds).Eased(Ease.OutQuad).InRealTime().OnComplete(() =>
        {
            restingPlace = x;
            onComplete();
        });
    }

    public void OnShopScrollRectValueChanged(Vector2 position)
    {
        if (transition is { IsActive: true } || restingPlace is { } place && Math.Abs(Content.AnchoredPosition.X - place) < 1) return;
        restingPlace = null;
        ShopScrollItem? inView = null;
        foreach (var item in items)
            if (item.IsShown && (inView is null || position.X > item.DetectionValue)) inView = item;
        Select(inView);
    }

    public void OnShopScrollItemClicked(int itemIndex)
    {
        var item = items[itemIndex];
        if (item.View.IsSelected) return;
        TransitionTo(-WayTo(item), () => Select(item));
        Select(item);
    }

    protected override void OnEnabled()
    {
        foreach (var item in items) item.View.SetText(TextPresets.GetLocalization(item.LocalizationTag));
        scroll.OnValueChanged += OnShopScrollRectValueChanged;
        UpdateDetectionValues();
    }

    protected override void OnDisabled()
    {
        scroll.OnValueChanged -= OnShopScrollRectValueChanged;
        MoveFreely();
    }

    void MoveFreely()
    {
        RoverTweenExtensions.KillAndNull(ref transition);
        restingPlace = null;
        scroll.StopMovement();
    }

    IEnumerator<Wait> MeasureAfterLayout()
    {
        yield return Wait.EndOfFrame;
        foreach (var item in items) item.DetectionValue = LeftOf(item) / Content.Width;
        if (items.Exists(item => item.View.IsSelected && !item.IsShown)) restingPlace = null;
        OnShopScrollRectValueChanged(scroll.NormalizedPosition);
        if (goal is { IsShown: true }) OnShopScrollItemClicked(items.IndexOf(goal));
        goal = null;
    }

    float LeftOf(ShopScrollItem item) => item.Transform.Object.LocalPosition.X + item.Transform.Area.Min.X - Content.Area.Min.X;

    /// <summary>Far enough to show all of the section, but never beyond its left edge.</summary>
    float WayTo(ShopScrollItem item)
    {
        if (item == items.Find(other => other.IsShown)) return 0;
        if (item == items.FindLast(other => other.IsShown)) return Way;
        var left = LeftOf(item);
        var wholeInView = left + item.Transform.Width + Margin - scroll.ViewRect.Width;
        return Math.Clamp(Math.Min(Math.Max(item.DetectionValue * IntoSection * Way, wholeInView), left - Margin), 0, Way);
    }

    void Select(ShopScrollItem? chosen)
    {
        foreach (var item in items) item.View.SetSelected(item == chosen);
    }

    /// <summary>A section and its tab.</summary>
    public sealed class ShopScrollItem(InGameText localizationTag, Rect transform, ShopScrollItemUI view)
    {
        public InGameText LocalizationTag => localizationTag;

        public Rect Transform => transform;

        public ShopScrollItemUI View => view;

        /// <summary>The share of the way through the list from which on its tab is lit.</summary>
        public float DetectionValue { get; set; }

        public bool IsShown => transform.Object.Active;
    }
}
