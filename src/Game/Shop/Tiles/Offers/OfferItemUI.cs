using R3;

namespace Dunetrekka.Game;

/// <summary>A tall tile in a strip of offers. As it is, it shows a part pack that the store sells.</summary>
public class OfferItemUI : IAPShopItemUI
{
    UITimer timer = null!;
    NotificationMark mark = null!;
    Label oldPrice = null!, praise = null!;
    INotifier? notifier;

    protected Label UiTextName { get; private set; } = null!;

    protected Label UiTextDescription { get; private set; } = null!;

    protected Image Ground { get; private set; } = null!;

    protected Image Picture { get; private set; } = null!;

    /// <summary>Name, picture and description, one below the other.</summary>
    protected Stack Content { get; private set; } = null!;

    /// <summary>What keeps the badge up to date.</summary>
    protected CompositeDisposable NotifierSubscriber { get; } = [];

    /// <summary>Whether the catalogues know enough of the offer.</summary>
    public virtual bool CanShow(string offerId) => PartPacksManager.Instance.TryGetGameItemByID(offerId, out var pack)
        && (pack.IAPBundle == "" ? pack.OtherPrice.FirstCurrency is not null : ProductOf(pack.IAPBundle) is not null);

    /// <param name="notifier">None for a tile without a badge.</param>
    public override void Initialize(KeyValuePair<string, DateTime> offer, INotifier? notifier)
    {
        Watch(notifier);
        OfferMarks.SetEmpty(offer.Key);
        base.Initialize(offer, notifier);
        UnwrapAvailableTimer();
    }

    public virtual void RefreshNotifier()
    {
        if (notifier is not null) mark.Refresh(notifier);
        else mark.Count = 0;
    }

    public void Lock(bool isLocked) => UiButtonBuy.Interactable = !isLocked;

    public virtual List<PartCards> GetAdditionParts() => [];

    public virtual List<PilotSkin> GetPilotSkins() => [];

    protected internal override void Compose() => ComposeFeatured(LightColor.Blue, Art.Icon("gift"));

    /// <summary>Composes a tile in a golden frame, before turning rays.</summary>
    protected void ComposeFeatured(LightColor light, Sprite picture)
    {
        ComposeTall(540, Art.Kit("tile_gold"), ButtonColor.Primary, picture);
        Ground.Sprite = Kit.LitGround(light);
        Ground.AddRays("Rays", Colors.Reward.WithAlpha(0.5f)).Pin(At.Center, default, new(476)).Object.SiblingIndex = 0;
    }

    protected void ComposeTall(float width, Sprite frame, ButtonColor color, Sprite picture)
    {
        var body = this.Sized(width, ShopPieces.TallTileHeight)
            .AddColumn("Body", 12, new(18, 18, 18, 22), stretches: true).WithBackground(frame).Stretch();
        Ground = body.AddRect("Picture").OnLight().Grow().Get<Image>()!;
        Content = Ground.AddColumn("Content", 4, new(20, 8, 20, 16), stretches: true).Stretch();
        UiTextName = Content.AddLabel("Name", "", Texts.PopupTitle with { Wraps = false }).Sized(height: 80);
        timer = Content.AddTimer("Timer", Texts.Section with { Size = 32 }).Sized(height: 44);
        var time = timer.Object.Find("Time")!;
        time.Add(new TimerWidthController(time.Get<Label>()!, time.GetOrAdd<LayoutElement>()));
        timer.Object.Active = false;
        Picture = Content.AddPicture("Art", picture, 0).Grow();
        UiTextDescription = Content.AddLabel("Description", "", Texts.Section with { Shrinks = false }).Sized(height: 104);

        SellWith(body.AddBigButton("Buy", color).Sized(height: 112), Ground);
        UiButtonBuy.Body.Spacing = 24;
        oldPrice = UiButtonBuy.AddText("", Texts.Button);
        oldPrice.Object.Active = false;
        mark = this.AddBadge("Mark").OnCorner(new(-24, -4));
        var flag = this.AddRow("Praise", padding: new(18, 4, 18, 10)).WithBackground(Art.Kit("button_danger")).Pin(At.TopLeft, new(-10, 2));
        praise = flag.AddLabel("Text", "", Texts.Section with { Size = 28, Wraps = false });
    }

    /// <summary>Shows the badge as it is before this viewing.</summary>
    protected void Watch(INotifier? source)
    {
        notifier = source;
        RefreshNotifier();
    }

    protected override void Unwrap(ShopOfferConfig config)
    {
        base.Unwrap(config);
        praise.Text = string.Join(' ', (PurchaseDataItem?.AdditionalTags ?? []).Select(tag => TextPresets.GetLocalization(tag)));
        praise.Object.Parent!.Active = praise.Text != "";
    }

    protected override void UnwrapProductData()
    {
        var product = ProductOf(OfferConfig!.ID) ?? PurchaseDataItem;
        UiTextName.Text = TextPresets.GetLocalization(product?.Title ?? PartPackConfig!.LocalizationName);
        if (product is null) return;
        Picture.Sprite = product.Icon;
        UiTextDescription.Text = product.Description == "" ? "" : TextPresets.GetLocalization(product.Description);
    }

    /// <summary>Counts down to the end of the offer, if it has one.</summary>
    protected virtual void UnwrapAvailableTimer()
    {
        timer.Object.Active = EndTime > TimeManager.HumanityStartDateTime && !PartPacksManager.Instance.IsAlwaysAvailable(OfferConfig!.ID);
        if (timer.Object.Active) timer.SetTime(EndTime, "");
    }

    /// <summary>Strikes out a price so many times as high, once the real one is known.</summary>
    protected void ShowFalsePrice(int sale)
    {
        oldPrice.Object.Active = !PurchaseDataItem!.HasFalsePrice;
        if (oldPrice.Object.Active) oldPrice.Text = $"<s>{PurchaseDataItem.GetFalsePrice(sale)}</s>";
    }

    /// <summary>A burst on the corner of the picture.</summary>
    protected Sign AddBurst(float textSize)
    {
        var burst = Picture.AddSaleBurst("Burst", "").Pin(At.TopRight, new(14, 24));
        burst.Label.Style = burst.Label.Style with { Size = textSize };
        return burst;
    }

    protected override void OnDisabled() => NotifierSubscriber.Clear();
}

/// <summary>Keeps a row from squeezing a text whose length changes.</summary>
public sealed class TimerWidthController(Label text, LayoutElement element) : Component, ILateUpdate
{
    public void LateUpdate() => element.MinWidth = text.PreferredWidth;
}
