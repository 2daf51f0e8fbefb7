using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>Presents what the player has won in the tournaments of a season that is over.</summary>
public sealed class PopUpCollectLeaderboardReward : BasePopUpApply
{
    readonly Dictionary<CurrencyTypes, Label> totals = [];
    Label season = null!, rewardDescription = null!;
    CustomButton info = null!;
    UITipAnchorComponent tip = null!;
    PopUpCollectLeaderboardRewardConfig windowConfig = null!;

    protected override Vector2 Size => new(1320, 800);

    public override void SetWindowConfig(BaseWindowConfig config) => windowConfig = (PopUpCollectLeaderboardRewardConfig)config;

    public override void Open(bool isForce = false)
    {
        UpdateRewardInfo();
        base.Open(isForce);
    }

    protected internal override void Compose()
    {
        base.Compose();
        Content.AddShowcase("Showcase", LightColor.Gold, 420).AddPicture("Cup", MapArt.Of("cup"), 360).Pin(At.Center);
        var details = Content.AddColumn("Details", 16, stretches: true).ShareRoom();
        var heading = details.AddRow("Heading", 16, alignment: At.Center).Sized(height: 100);
        season = heading.AddLabel("Season", "", Texts.PopupTitle with { Color = Colors.Reward }).ShareRoom();
        info = heading.AddRoundButton("Info", "info", size: 84);
        tip = info.AddTip(UITip.TipAnchor.Right);
        rewardDescription = details.AddLabel("Reward", "", Texts.Section);
        var cells = details.AddRow("Totals", 16, stretches: true).ShareRoom();
        foreach (var currency in new[] { CurrencyTypes.COINS, CurrencyTypes.CRYSTALS, CurrencyTypes.KEYCARDS })
            totals[currency] = cells.AddAmountCell(currency);
    }

    protected override void InitButtons()
    {
        base.InitButtons();
        Listen(info.Clicks, ShowInfo);
        // The player has it all already, also without the reveal.
        OnCloseStarted += ShowBalances;
        Disposable.Create(() => OnCloseStarted -= ShowBalances).AddTo(WindowActiveSubscriber);
    }

    protected override void OnApplyClick()
    {
        OnCloseStarted -= ShowBalances;
        Close();
        RewardPresenter.Reveal(windowConfig.Rewards);
    }

    static void ShowBalances() => CurrencyManager.SyncAllCurrencyBarBalance();

    void UpdateRewardInfo()
    {
        var number = windowConfig.UserRecords is [var first, ..] ? TournamentSeason.NumberOf(first.tournament_id) : null;
        season.Text = number is null ? "" : TextPresets.GetLocalization(InGameText.LADDER_SEASON_ENDED, number);
        Header = TextPresets.GetLocalization(InGameText.CONGRATULATION);
        rewardDescription.Text = TextPresets.GetLocalization(InGameText.REWARD);
        ShowOnButton(TextPresets.GetLocalization(InGameText.GET));
        foreach (var (currency, total) in totals)
            total.Text = $"{windowConfig.Rewards.Sum(reward => reward.CurrencyItems.GetValueOrDefault(currency))}";
    }

    void ShowInfo() =>
        tip.Show(string.Join("\n\n", windowConfig.UserRecords.Select(Describe).Prepend(TextPresets.GetLocalization(InGameText.LADDER_RESULT))));

    static string Describe(SubclassTournamentPosition record)
    {
        var planet = GameLocationsManager.Instance.GetLocationByMissionID(TournamentId.Mission(record.tournament_id));
        var name = planet is null ? "" : TextPresets.GetLocalization(planet.LocalizationName).ToUpperInvariant();
        var place = TextPresets.GetLocalization(InGameText.LADDER_PLACE_NUMBER, record.index);
        var mileage = MathF.Ceiling(FloatRounding.ToFloatFromInt(record.mileage));
        return $"<color={Colors.OrangeOnCream.ToHex()}FF>{name}</color> {place}\n"
            + TextPresets.GetLocalization(InGameText.RECORD_MILEAGE_FORMAT, mileage);
    }
}

/// <summary>What the player has won in tournaments that are over.</summary>
public sealed class PopUpCollectLeaderboardRewardConfig : BaseWindowConfig
{
    public required List<CompositeResource> Rewards { get; init; }

    public required List<SubclassTournamentPosition> UserRecords { get; init; }
}
