using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>Sells the star pass. It closes when the days of the extra bonus are over.</summary>
public sealed class PopUpApplyBuyStarPass : BasePopUpOffer
{
    public const int SaleValue = 2;

    Label description = null!, bonusTitle = null!;
    Stack bonus = null!, bonusAmounts = null!;
    CustomButton info = null!;
    UITipAnchorComponent tip = null!;

    protected override Vector2 Size => new(1400, 820);

    PurchaseDataItem Product => Config.InAppPurchaseDataItem!;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        Listen(RewardRoadManager.Instance.ExtraBonusStarPass.Skip(1).Where(isOn => !isOn), Close);
    }

    protected internal override void Compose()
    {
        base.Compose();
        Content.AddShowcase("star_pass", 480, LightColor.Purple);
        var details = Content.AddColumn("Details", 16, stretches: true).ShareRoom();
        var about = details.AddRow("About", 16, alignment: At.Center).ShareRoom();
        description = about.AddSentence("Description", 40).Sized(height: 240);
        info = about.AddRoundButton("Info", "info", size: 84);
        tip = info.AddTip(UITip.TipAnchor.Right);
        bonus = details.AddColumn("Bonus", 8, new(24), At.Center).OnLightPanel();
        bonusTitle = bonus.AddLabel("Title", "", Texts.Section);
        bonusAmounts = bonus.AddRow("Amounts", 48)
            .WithItems(row => row.AddLabel("Amount", "", Texts.Title with { Color = Colors.Reward, Wraps = false }));
        bonus.AddIcon("gift", 100).OnCorner(new(-16, 0));
    }

    protected override void InitTextFields()
    {
        base.InitTextFields();
        Header = TextPresets.GetLocalization(InGameText.STAR_PASS);
        description.Text = TextPresets.GetLocalization(Product.Description);
        bonusTitle.Text = TextPresets.GetLocalization(InGameText.EXTRA_BONUS);
        var money = Product.GameResource.CurrencyItems;
        bonus.Object.Active = money.Count > 0;
        CollectionInstantiator.Update(bonusAmounts, money,
            (Label amount, KeyValuePair<CurrencyTypes, int> item) => amount.Text = TextFormatter.FormatCurrency(item.Value, item.Key));
        UnwrapInAppPrice(Product, SaleValue);
    }

    protected override void InitButtons()
    {
        base.InitButtons();
        Listen(info.Clicks, ShowInfo);
    }

    protected override void OnApplyClick() => Product.Buy(HandleRequest);

    void HandleRequest(ProfileAndRewardResponse response) => Reveal(new ClaimResult(response).Rewards, ChestType.AsIs, showStarPass: true);

    void ShowInfo()
    {
        var sum = RewardRoadManager.Instance.StarRoadResourcesPrem.Values.Aggregate(new CompositeResource(), (all, stage) => all + stage);
        var money = sum.CurrencyItems.Select(item => $"{NameOf(item.Key)} {item.Value}");
        var parts = sum.RoverPartCards.Keys
            .Select(part => TextPresets.GetLocalization(RoverPartsManager.Instance.GetGameItemByID(part).LocalizationName));
        tip.Show(string.Join('\n', [TextPresets.GetLocalization(InGameText.STAR_PASS_INCLUDES), "", .. money, .. parts]));

        static string NameOf(CurrencyTypes currency) =>
            TextPresets.GetLocalization(currency is CurrencyTypes.COINS or CurrencyTypes.CRYSTALS ? $"{currency}_capital" : $"{currency}");
    }
}
