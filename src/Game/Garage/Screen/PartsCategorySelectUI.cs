using R3;

namespace Dunetrekka.Game;

/// <summary>An accordion of the part lists: the player's parts of some categories, and below a caption those yet to be found.</summary>
public sealed class PartsCategorySelectUI : Component
{
    const int Columns = 3;
    const float Gap = 10, CaptionHeight = 52, AboveCards = 18, BelowCards = 4, RoomToSwell = 14;

    /// <summary>An accordion of this height takes the pace's seconds to open; none takes more than the longest.</summary>
    const float PaceHeight = 264, PaceSeconds = 0.15f, LongestSeconds = 0.45f;

    readonly CompositeDisposable disposable = [];
    Accordion header = null!;
    InGameText title;
    Rect body = null!;
    Grid available = null!, unavailable = null!;
    Label caption = null!, partsCount = null!;
    NotificationMark notificationMark = null!;
    SceneObject upgradeArrow = null!;
    ScrollPartMoverUI[] partsList = [];
    INotifier notifier = new CompositeNotifier([]);
    int unavailablePartCount;
    Tween? sliding;

    /// <summary>The player has opened the category; with the seconds that this takes.</summary>
    public event Action<float>? Opening;

    /// <summary>Whether it is open.</summary>
    public bool IsSelected { get; private set; }

    public Rect Header => header.Object.Rect!;

    /// <summary>The height of what lies below the header when the category is open.</summary>
    public float OpenHeight => OwnedHeight + (unavailablePartCount > 0 ? CaptionHeight + HeightOf(unavailablePartCount) : 0);

    /// <summary>The height of the player's own parts in the category.</summary>
    public float OwnedHeight => AboveCards + HeightOf(partsList.Length) + BelowCards;

    /// <summary>The height of what lies below the header now.</summary>
    public float ShownHeight => body.Height;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    public static PartsCategorySelectUI AddTo(ScrollList list, Rect panel, string icon, InGameText title)
    {
        var column = list.Rows.AddColumn(title.ToString(), stretches: true);
        var category = new PartsCategorySelectUI { title = title };
        category.Compose(column, icon, blocks => ScrollPartMoverUI.AddTo(blocks, panel, list.Scroll));
        return column.Object.Add(category);
    }

    /// <summary>Fills the category anew; it stays open or closed.</summary>
    /// <returns>The items of the player's own parts.</returns>
    public IReadOnlyList<ScrollPartMoverUI> UpdateData(params RoverPartCategories[] categories)
    {
        OnConstructorClose();
        header.Get<CustomButton>()!.Text = TextPresets.GetLocalization(title);
        caption.Text = TextPresets.GetLocalization(InGameText.PARTS_NOT_FOUND);
        notifier = new CompositeNotifier(
            [.. Progress.PartCategoriesNotifiers.Where(one => categories.Contains(one.Key)).Select(one => one.Value)]);

        var owned = Progress.RoverParts.Value.Values.Where(part => categories.Contains(part.RPDI.PartCategory))
            .OrderBy(part => part.RPDI.SortPosition);
        partsList = CollectionInstantiator.Update<ScrollPartMoverUI, UserPart>(available, owned, (item, part) =>
        {
            item.UserPartInfo = part;
            item.Initialize(part.RPDI.ID);
            item.OnCountUpdate += UpdatePartsCount;
            part.Level.Skip(1).Subscribe(_ => UpdatePartUpgradeMarker()).AddTo(disposable);
        });
        var missing = RoverPartsManager.Instance.GetAllPartsByCategories(categories)
            .Where(part => part.Visibility == RoverPartVisibility.Visible && !Progress.IsRoverPartBought(part.ID));
        unavailablePartCount = CollectionInstantiator.Update<ScrollPartMoverUI, RoverPartDataItem>(
            unavailable, missing.OrderBy(part => part.SortPosition), (item, part) => item.Initialize(part.ID)).Length;
        caption.Object.Active = unavailable.Object.Active = unavailablePartCount > 0;

        Observable.EveryValueChanged(Progress, progress => progress.SeemedParts.Value.Count).Subscribe(_ => RefreshHeader()).AddTo(disposable);
        SetCategoryStateInstant(IsSelected);
        return partsList;
    }

    public void OnPointerClick()
    {
        SetCategoryState(!IsSelected);
        RefreshHeader();
    }

    public void SetCategoryState(bool isSelected)
    {
        Select(isSelected);
        var seconds = Math.Min(OpenHeight / PaceHeight * PaceSeconds, LongestSeconds);
        body.Object.Active = true;
        sliding = body.TweenHeight(isSelected ? OpenHeight : 0, seconds).Eased(Ease.OutQuint).InRealTime()
            .OnComplete(() => body.Object.Active = isSelected);
        if (isSelected) Opening?.Invoke(seconds);
        App.Preferences.Save();
    }

    public void SetCategoryStateInstant(bool isSelected)
    {
        Select(isSelected);
        body.Sized(height: isSelected ? OpenHeight : 0).Object.Active = isSelected;
    }

    public bool PartInCurrentCategory(string partId) => partsList.Any(item => item.PartId == partId);

    public bool IsPartContains(ScrollPartMoverUI item) => partsList.Contains(item);

    public void SwitchNotification() => notificationMark.Refresh(notifier);

    /// <summary>The copies that are left show while the badge has nothing to say.</summary>
    public void UpdatePartsCount()
    {
        var total = partsList.Sum(item => item.Count);
        var hasBadge = notifier.HasNew || notifier.HasFree || notifier.TargetsCount > 0;
        partsCount.Text = total.ToString();
        notificationMark.Object.Active = hasBadge;
        partsCount.Object.Parent!.Active = !hasBadge && total > 0;
    }

    public void UpdatePartUpgradeMarker() => upgradeArrow.Active = partsList.Any(item => item.HasCardsForUpgrade);

    public void OnConstructorClose()
    {
        disposable.Clear();
        foreach (var item in partsList) item.OnCountUpdate -= UpdatePartsCount;
    }

    protected override void OnDestroyed() => disposable.Dispose();

    static float HeightOf(int cards) => Math.Max(0, (cards + Columns - 1) / Columns * (ScrollPartMoverUI.Height + Gap) - Gap);

    void Compose(Stack column, string icon, Func<Component, ScrollPartMoverUI> addItem)
    {
        header = column.AddAccordion("Header", icon, "", _ => OnPointerClick());
        var row = header.Get<CustomButton>()!.Body;
        var chevron = row.Object.Children[^1];
        upgradeArrow = row.AddBouncingArrow(44).Object;
        notificationMark = row.AddBadge("Mark").Sized(width: 110);
        partsCount = row.AddRow("Left", 0, new(14, 0, 14, 2), At.Center).InWell().Sized(64, 48)
            .AddLabel("Count", "", Texts.Count with { Wraps = false });
        chevron.MoveToLast();

        body = column.AddRect("Body").Sized(height: 0);
        var window = body.AddChild<ClipArea>("Window").Stretch(new(-RoomToSwell, 0, -RoomToSwell, 0));
        var blocks = window.AddColumn("Blocks", 0, new(0, AboveCards, 0, 0)).Dock(Edge.Top);
        available = AddBlock("Owned");
        caption = blocks.AddLabel("Caption", "", Texts.Label.Quiet).Sized(height: CaptionHeight);
        unavailable = AddBlock("Missing");

        Grid AddBlock(string name) =>
            blocks.AddGrid(name, new(ScrollPartMoverUI.Width, ScrollPartMoverUI.Height), Gap, Columns).WithItems(addItem);
    }

    void Select(bool isSelected)
    {
        sliding?.Kill();
        IsSelected = isSelected;
        if (header.IsOpen != isSelected) header.IsOpen = isSelected;
        if (!isSelected) return;
        foreach (var item in partsList) item.CheckPartAsShown();
    }

    void RefreshHeader()
    {
        SwitchNotification();
        UpdatePartsCount();
        UpdatePartUpgradeMarker();
    }
}
