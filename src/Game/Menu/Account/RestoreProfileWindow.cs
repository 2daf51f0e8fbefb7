using System.Numerics;
using static Dunetrekka.Contract.GameLinkingStates;
using static Dunetrekka.Game.InGameText;

namespace Dunetrekka.Game;

/// <summary>Shows another profile of the player's. Whichever of the two is chosen, it asks once more before the other one goes.</summary>
public sealed class RestoreProfileWindow : WindowUI
{
    static readonly Vector2 Size = new(1080, 800);

    RestoreProfileWindowConfig profile = null!;
    Popup summary = null!, confirmation = null!;
    MessageBody consequence = null!;
    Stack rows = null!, wallet = null!;
    Label player = null!, stars = null!, missionsLabel = null!, missions = null!, partsLabel = null!, parts = null!;
    CustomSliderUI starRoad = null!;
    CustomButton take = null!, confirm = null!;
    GameLinkingStates choice;

    public override void SetWindowConfig(BaseWindowConfig config) => profile = (RestoreProfileWindowConfig)config;

    public override void Close()
    {
        UIManager.Instance.CloseTips();
        base.Close();
    }

    protected internal override void Compose()
    {
        summary = this.AddPopup("Summary", "", Size, () => Choose(NEW_PROFILE));
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = summary.Frame.Rect });
        rows = summary.Body.AddColumn("Rows", 18, stretches: true).Stretch();
        player = AddRow("pilot").AddLabel("Name", "", Texts.Number with { Align = At.Left }).Grow();
        player.IsVerbatim = true;
        var way = AddRow("star");
        starRoad = way.AddProgressBar("StarRoad", BarColor.Lime).Grow();
        stars = way.AddLabel("Stars", "", Texts.Number);
        missions = AddFact("flag", out missionsLabel);
        parts = AddFact("cat_wheels", out partsLabel);
        wallet = rows.AddRow("Wallet", 44, alignment: At.Center).WithItems(row => row.AddCurrencySlot("Counter"));
        rows.AddSpace();
        take = rows.AddRow("Buttons", alignment: At.Center).AddButton("Take").Wide();

        confirmation = this.AddPopup("Confirmation", "", MessageBody.PopupSize, ShowSummary);
        consequence = new(confirmation);
        confirm = consequence.Buttons.AddButton("Confirm").AsWary().Wide();
    }

    protected override void InitTextFields()
    {
        summary.Title = confirmation.Title = TextPresets.GetLocalization(WINDOW_ANOTHER_ACCOUNT_HADER);
        player.Text = profile.ID;
        stars.Text = TextFormatter.FormatNumber(profile.ttl_stars);
        starRoad.Value = profile.ttl_stars / (float)RewardRoadManager.Instance.MaxStars;
        missionsLabel.Text = TextPresets.GetLocalization(MISSION_ANOTHER_ACCOUNT_PROGRESS);
        missions.Text = TextFormatter.FormatNumber(profile.ttl_mission_count);
        partsLabel.Text = TextPresets.GetLocalization(DISCOVERY_PARTS_ANOTHER_ACCOUNT_PROGRESS);
        parts.Text = TextFormatter.FormatNumber(profile.ttl_rover_parts_count);
        take.Text = TextPresets.GetLocalization(UPLOAD_ACCOUNT);
        confirm.Text = TextPresets.GetLocalization(OK);
        ShowWallet();
        ShowSummary();
    }

    protected override void InitButtons()
    {
        Listen(take.Clicks, () => Choose(OLD_PROFILE));
        Listen(confirm.Clicks, Confirm);
    }

    void ShowSummary()
    {
        summary.Object.Active = true;
        confirmation.Object.Active = false;
    }

    void Choose(GameLinkingStates profile)
    {
        choice = profile;
        (consequence.Icon, consequence.Text) = profile == OLD_PROFILE
            ? ("pilot", TextPresets.GetLocalization(UPLOAD_ACCOUNT_INFORMATIONS))
            : ("home", TextPresets.GetLocalization(NOT_UPLOAD_ACCOUNT_INFORMATIONS));
        summary.Object.Active = false;
        confirmation.Object.Active = true;
    }

    void Confirm()
    {
        CoreData.BasicUserProgress!.MakeLinkingProfile(SocialManager.Instance.UserID, choice, profile.ID);
        Close();
    }

    void ShowWallet()
    {
        var balances =
            from item in profile.wallet
            let currency = UserProgress.CurrencyOf(item)
            where currency is not null && CurrencyManager.MainCurrencies.Contains(currency.Value)
            select new Currency(currency.Value, item.count);
        CollectionInstantiator.Update(wallet, balances, (CurrencySlot slot, Currency balance) =>
        {
            slot.Setup(balance, isUseAudio: false);
            slot.SetButtonsState(false);
        });
    }

    Stack AddRow(string icon)
    {
        var row = rows.AddRow(icon, 20, new(24, 0, 32, 0)).OnLightPanel().Sized(height: 88);
        row.AddIcon(icon, 64);
        return row;
    }

    /// <returns>What the label is about.</returns>
    Label AddFact(string icon, out Label label)
    {
        var row = AddRow(icon);
        label = row.AddLabel("Label", "", Texts.Label with { Size = 34, Align = At.Left }).Grow();
        return row.AddLabel("Value", "", Texts.Number);
    }
}
