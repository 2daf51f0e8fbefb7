using R3;

namespace Dunetrekka.Game;

/// <summary>A pop-up that sells a bundle. It counts down to the end of its offer, and goes with it.</summary>
public abstract class BasePopUpOffer : BasePopUpApply
{
    UITimer timer = null!;
    Label pretendNote = null!, falsePrice = null!;

    protected PopUpBuyPackConfig Config { get; private set; } = null!;

    public override void SetWindowConfig(BaseWindowConfig config) => Config = (PopUpBuyPackConfig)config;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        // A payment that was put off may arrive at any time.
        if (Config.InAppPurchaseDataItem is { TypeOfProduct: ProductType.NonConsumable } product)
            Listen(Progress.AllInApps.Skip(1).Where(bought => bought.Contains(product.ID)), Close);
    }

    protected internal override void Compose()
    {
        base.Compose();
        var notes = Footer.AddColumn("Notes", 8, alignment: At.Left).ShareRoom();
        timer = notes.AddTimer("Timer", Texts.Number);
        timer.TimerExpired += Close;
        pretendNote = notes.AddLabel("Pretend", "", Texts.Label.Quiet);
        falsePrice = Footer.AddLabel("FalsePrice", "", Texts.Button with { Size = 48, Wraps = false });
        ApplyButton.Object.MoveToLast();
    }

    protected override void InitTextFields()
    {
        timer.Object.Active = Config.TimerReset != DateTime.MinValue && Config.TimerReset != TimeManager.HumanityStartDateTime;
        if (timer.Object.Active) timer.SetTime(Config.TimerReset, TextPresets.GetLocalization(InGameText.OFFER_ENDS));
        pretendNote.Object.Active = falsePrice.Object.Active = false;
    }

    /// <param name="sale">How many times as much the price is that stands crossed out beside it, if any.</param>
    protected void UnwrapInAppPrice(PurchaseDataItem product, int? sale = null)
    {
        ShowOnButton(product);
        pretendNote.Text = TextPresets.GetEnumValueLocalization(ServiceText.PRETEND_PRICES);
        pretendNote.Object.Active = true;
        if (sale is { } factor && !product.HasFalsePrice)
        {
            falsePrice.Text = $"<s>{product.GetFalsePrice(factor)}</s>";
            falsePrice.Object.Active = true;
        }
    }

    /// <summary>Makes way for what was bought at once, and asks what the shop offers now.</summary>
    protected void Reveal(IEnumerable<CompositeResource> rewards, ChestType chest, string header = "", bool showStarPass = false)
    {
        ForceClose();
        RewardPresenter.Reveal(rewards, chest, header, showStarPass, force: true);
        Progress.GetShopConfig();
    }
}

/// <summary>An offer that a pop-up is to sell.</summary>
public sealed class PopUpBuyPackConfig : BaseWindowConfig
{
    /// <summary>The id of a part pack or a chest, or the full id of a product.</summary>
    public string ID { get; init; } = "";

    /// <summary>The store's product; none for what is sold for the game's own money.</summary>
    public PurchaseDataItem? InAppPurchaseDataItem { get; init; }

    /// <summary>The price of one pack; none for what the store sells.</summary>
    public CurrencyItem? Price { get; init; }

    /// <summary>In the player's language.</summary>
    public string Header { get; init; } = "";

    public string AdditionalText { get; set; } = "";

    /// <summary>When the offer ends. The earliest date and the start of 1970 both mean never.</summary>
    public DateTime TimerReset { get; init; }
}
