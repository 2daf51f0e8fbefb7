using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Sells a pack of named parts, for crystals or in the store.</summary>
public sealed class PopUpBuySpecialPartPack : BasePopUpOffer
{
    Label additionalText = null!;
    Stack parts = null!;

    protected override Vector2 Size => new(1440, 820);

    bool IsIap => PartPacksManager.Instance.IsIAPPack(Config.ID);

    protected internal override void Compose()
    {
        base.Compose();
        Content.AddShowcase("speed_pack", 480, LightColor.Blue);
        var details = Content.AddColumn("Details", 16, stretches: true).ShareRoom();
        additionalText = details.AddSentence("AdditionalText", 40);
        parts = details.AddRow("Parts", 16, stretches: true).Sized(height: 320).WithItems(PopUpBuySpecialPartPackItem.AddTo);
    }

    protected override void InitTextFields()
    {
        base.InitTextFields();
        Header = Config.Header;
        additionalText.Text = Config.AdditionalText = TextPresets.GetLocalization(InGameText.PACK_POPUP_DESCRIPTION, 1);
        CollectionInstantiator.Update(parts, PartPacksManager.Instance.GetGameItemByID(Config.ID).ContainsParts,
            (PopUpBuySpecialPartPackItem cell, string part) => cell.SetPart(part));
        if (IsIap) UnwrapInAppPrice(Config.InAppPurchaseDataItem!);
        else ShowOnButton(Config.Price!);
    }

    protected override void OnApplyClick()
    {
        if (IsIap) Config.InAppPurchaseDataItem!.Buy(HandleRequest);
        else OnCurrencyBuyClick();
    }

    async void OnCurrencyBuyClick()
    {
        if (!CheckFunds(Config.Price!)) return;
        ClaimResult? claim;
        using (UIManager.Instance.BlockScreen()) claim = await Request(Progress.GetSpecialPartPacksReward(Config.ID, updateBar: false));
        if (claim is not null) HandleRequest(claim.Answer);
    }

    void HandleRequest(ProfileAndRewardResponse response) =>
        Reveal(new ClaimResult(response).Rewards, ChestRewardUIAdapter.GetTypeFromID(Config.ID), Config.Header);
}
