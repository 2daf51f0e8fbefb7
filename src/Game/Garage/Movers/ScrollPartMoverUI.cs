using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>A part in the lists. A drag up or down moves the list, one to the side takes a copy.</summary>
public sealed class ScrollPartMoverUI : BaseScrollPartMoverUI, IPotentialDrag
{
    public const float Width = 166, Height = Width * PartCard.Height / PartCard.Width;

    /// <summary>Share of the screen's height that a drag must go sideways after it has scrolled.</summary>
    const float SidewaysWay = 0.015f;

    const float MissingAlpha = 0.4f;

    readonly CompositeDisposable onActiveSubscriber = [];
    StrongScrollRect scrollRect = null!;
    Button newButton = null!;
    SceneObject upgradeArrow = null!;

    /// <summary>Where the drag last went up or down.</summary>
    float scrolledAt;

    public event Action<ScrollPartMoverUI>? OnPointerDownEVT;

    /// <summary>Raised after a tap on the card.</summary>
    public event Action<ScrollPartMoverUI>? OnPointerUpEVT;

    public event Action? OnCountUpdate;

    /// <summary>The player's part, none if yet to be found. Set it before <see cref="BaseScrollPartMoverUI.Initialize"/>.</summary>
    public UserPart? UserPartInfo { get; set; }

    /// <summary>Whether its "new" mark was collected.</summary>
    public bool IsPartShown => Progress.SeemedParts.Value.Contains(PartId);

    public bool HasCardsForUpgrade { get; private set; }

    public override int Count
    {
        set
        {
            base.Count = value;
            ShowCount();
            OnCountUpdate?.Invoke();
        }
    }

    protected override bool CanBeLifted => IsAvailable && IsPartShown;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    public static ScrollPartMoverUI AddTo(Component parent, Rect panel, StrongScrollRect list)
    {
        const float TagHover = 1.12f, TagAside = 22;
        var root = parent.AddRect("Part").Sized(Width, Height);
        var card = root.AddPartCard("Card", width: Width);
        var arrow = card.AddBouncingArrow().Over(164, 196, 66, 66);

        // The whole card is the button, so that no press gets past it.
        var button = card.AddChild<NonDrawingGraphicUI>("New").Stretch().Object.Add<Button>();
        var tag = button.AddBadge("Tag").Pin(At.Bottom, new(TagAside, 6));
        tag.SetActiveMark(hasNew: true, hasFree: false, hasAny: false);
        button.State.Subscribe(state => tag.Object.LocalScale = new(state == ControlState.Highlighted ? TagHover : 1));

        var item = root.Object.Add(new ScrollPartMoverUI
        {
            Card = card, ItemsPanelRect = panel, scrollRect = list, newButton = button, upgradeArrow = arrow.Object,
        });
        button.Clicked = item.Collect;
        return item;
    }

    /// <summary>Shows the "new" mark on an owned part until it is collected.</summary>
    public void CheckPartAsShown()
    {
        newButton.Object.Active = UserPartInfo is not null && !IsPartShown;
        ShowCount();
    }

    /// <summary>Pays for the first look at the part.</summary>
    /// <param name="onComplete">Called when the coins have arrived.</param>
    public void MarkPartAsShown(Action? onComplete)
    {
        if (IsPartShown) return;
        var reward = new CurrencyItem(PartRules.PayForFirstLook(Rpdi.Rarity), CurrencyTypes.COINS);
        Progress.MakePartSeemed(PartId, reward);
        var flight = UIManager.Instance.UIFxConfigStorage.GetCurrencyRewardConfig(reward, newButton.Object.Rect!.WorldCenter);
        UIFxManager.Instance.GetSequence(flight with { CompleteCallback = onComplete }).Play();
        Play(AudioClipsEnum.PartUpgradeFlash);
    }

    /// <summary>Takes what stands on the grid off what the player owns.</summary>
    public void CountAgain() => Count = (UserPartInfo?.Count.Value ?? 0) - Constructor.CountOfElementAsObservable.GetValueOrDefault(PartId);

    /// <summary>Also comes for a press that the "new" mark takes.</summary>
    public void OnPotentialDrag(PointerEvent news) => scrollRect.OnPotentialDrag(news);

    public override void OnPointerDown(PointerEvent news)
    {
        if (!news.IsPrimary) return;
        OnPointerDownEVT?.Invoke(this);
        base.OnPointerDown(news);
    }

    public override void OnBeginDrag(PointerEvent news)
    {
        base.OnBeginDrag(news);
        scrolledAt = news.PressPosition.X;
        if (scrollRect.Enabled) scrollRect.OnBeginDrag(news);
    }

    public override void OnDrag(PointerEvent news)
    {
        // Whoever pulls a new part out has seen it.
        if (news == Gesture && IsAvailable && !IsPartShown && IsMeantForGrid(news)) Collect();
        base.OnDrag(news);
        if (news != Gesture) return;
        if (IsCarrying || HasLifted)
        {
            scrollRect.OnEndDrag(news);
            scrollRect.StopMovement();
        }
        else if (Math.Abs(news.Delta.Y) > Math.Abs(news.Delta.X))
        {
            scrolledAt = news.Position.X;
            scrollRect.OnDrag(news);
        }
    }

    public override void OnEndDrag(PointerEvent news)
    {
        base.OnEndDrag(news);
        scrollRect.OnEndDrag(news);
    }

    protected override bool IsMeantForGrid(PointerEvent news)
    {
        var way = Vector2.Abs(news.Position - news.PressPosition);
        return way.X > way.Y || (Math.Abs(news.Delta.X) > Math.Abs(news.Delta.Y)
            && Math.Abs(news.Position.X - scrolledAt) > SidewaysWay * App.Screen.Size.Y);
    }

    protected override void OnTap()
    {
        Play(AudioClipsEnum.BaseClick);
        base.OnTap();
        OnPointerUpEVT?.Invoke(this);
    }

    protected override void UnwrapPartInfo()
    {
        onActiveSubscriber.Clear();
        Object.GetOrAdd<Group>().Alpha = IsUserPart ? 1 : MissingAlpha;
        Card.Condition = IsUserPart ? null : (Art.Icon("lock"), "");
        CheckPartAsShown();
        if (UserPartInfo is not { } part)
        {
            Count = 0;
            UpdateCardsFields();
            return;
        }
        part.Count.Subscribe(_ => CountAgain()).AddTo(onActiveSubscriber);
        part.Level.Subscribe(_ => UpdateCardsFields()).AddTo(onActiveSubscriber);
        Progress.PartCards.Value.GetValueOrDefault(PartId)?.Skip(1).Subscribe(_ => UpdateCardsFields()).AddTo(onActiveSubscriber);
    }

    protected override void OnDestroyed() => onActiveSubscriber.Dispose();

    void ShowCount() => Card.Count = UserPartInfo is not null && IsPartShown ? $"x{Count}" : "";

    void UpdateCardsFields()
    {
        HasCardsForUpgrade = Progress.IsUpgradeByCardsAvailable(PartId);
        upgradeArrow.Active = HasCardsForUpgrade && IsPartShown;
    }

    void Collect()
    {
        MarkPartAsShown(ShowWayToGrid);
        CheckPartAsShown();
        UpdateCardsFields();
    }

    /// <summary>Shows how to drag a card, once in a player's life, for a part that isn't on the rover yet.</summary>
    void ShowWayToGrid()
    {
        if (!IsRunning || HasLifted || TutorialManager.Instance.IsStepComplete(TutorialStep.SetupWheel)) return;
        if (CoreData.BasicUserProfile!.RoverDataModel.Value?.Exists(element => element.ElementID == PartId) ?? false) return;
        UIManager.Instance.RoverConstructorScreen.MoveHandFromToGridCenter(PartImageRect);
        TutorialManager.Instance.MarkStepComplete(TutorialStep.SetupWheel);
    }
}
