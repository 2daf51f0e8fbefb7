using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.LocalCloud;

namespace Dunetrekka.Game.Tests.Data.Progress;

/// <summary>A new player, with the services within the game.</summary>
public class ClaimTests
{
    static UserProgress Progress => CoreData.BasicUserProgress!;

    static Faults Faults => LocalServices.Instance.Cloud.Result.Faults;

    [Fact]
    public void A_refusal_leaves_the_player_everything()
    {
        using var run = RunningGame.Start().EnterMenu();
        // The services know nothing of these.
        foreach (var currency in CurrencyManager.MainCurrencies) CurrencyManager.AddCurrency(new(3, currency), updateBar: true);
        run.Host.StepSeconds(1);
        var before = Possessions.Describe();
        var stage = RewardRoadManager.Instance.MaxStars;
        Func<Task<ClaimResult>>[] claims =
        [
            () => Progress.GetStarroadReward(stage),
            () => Progress.GetStarroadPremReward(stage),
            () => Progress.GetPartPacksReward(["part_pack_basic", "part_pack_basic"]),
            () => Progress.GetSpecialPartPacksReward("part_pack_speed", updateBar: false),
            () => Progress.ExchangeCurrency(CurrExchangeManager.Instance.GetAllCurrExchange().MaxBy(offer => offer.BuyCurrency.Price)!.ID),
            () => Progress.GetAdChestReward("ad_5"),
            () => Progress.AgendasManager.ClaimAgendaGift(10),
            () => Progress.Claim(Game.Backend.ProfileGetXmas2023RouletteCrReward(), new(15, CurrencyTypes.CRYSTALS)),
        ];
        foreach (var claim in claims)
        {
            Assert.Equal(ClaimOutcome.Refused, run.Host.ResultOf(claim()).Outcome);
            Assert.Equal(before, Possessions.Describe());
        }
    }

    [Fact]
    public void A_deal_that_is_asked_for_twice_is_paid_once()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Host.ResultOf(Progress.AdGetDoubleCurrencies([new(9000, CurrencyTypes.COINS), new(9000, CurrencyTypes.CRYSTALS)]));
        var deal = Progress.ShopDailyDealsConfig.Value.SlotPrices.First(slot => slot.Value.Price > 0).Key;
        var (first, second) = (Progress.GetDailyDealsReward(deal), Progress.GetDailyDealsReward(deal));
        Assert.Equal((ClaimOutcome.Granted, ClaimOutcome.Refused), (run.Host.ResultOf(first).Outcome, run.Host.ResultOf(second).Outcome));

        var after = Possessions.Describe();
        run.Restart();
        run.EnterMenu();
        Assert.Equal(after, Possessions.Describe());
    }

    [Fact]
    public void The_ladders_last_chest_opens_once_though_its_advert_ran_over_midnight()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Host.StepSeconds(1);
        foreach (var chest in new[] { "ad_1", "ad_2", "ad_3", "ad_4" }) Open(chest);
        run.Host.Wind(TimeSpan.FromDays(1));
        run.Host.StepSeconds(1);
        Assert.Equal(0, Progress.ADCounter);
        Assert.Equal([ClaimOutcome.Granted, ClaimOutcome.Refused], [Open("ad_5"), Open("ad_5")]);
        run.Host.StepSeconds(1);
        Assert.All(Progress.ShopAdConfig!.Value.Value!, chest => Assert.True(chest.Active));

        ClaimOutcome Open(string chest) => run.Host.ResultOf(Progress.GetAdChestReward(chest)).Outcome;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(777)]
    public void Differences_are_logged_when_the_last_open_request_has_been_answered(int coinsOff)
    {
        using var run = RunningGame.Start().EnterMenu();
        var differences = new List<string>();
        App.Log.Written += (_, text) => differences.AddRange(text.Contains("desync") ? [text] : []);
        CurrencyManager.AddCurrency(new(coinsOff, CurrencyTypes.COINS), updateBar: true);

        // The first answer comes after the second and doesn't know of it; the last one tells nothing of the wallet.
        Faults.Add(Fault.LostReply, "profile_ad_get_double");
        Faults.Add(Fault.LostRequest, "profile_add_tutorial_step");
        Progress.AdGetDoubleCurrencies([new(10, CurrencyTypes.COINS)]);
        Progress.AdGetDoubleCurrencies([new(20, CurrencyTypes.COINS)]);
        Progress.AddTutorialStep(1);
        run.Host.StepSeconds(3);
        Assert.Equal(coinsOff == 0 ? 0 : 1, differences.Count);
    }

    [Fact]
    public void A_late_answer_is_not_blamed_for_a_reward_that_has_overtaken_it()
    {
        using var run = RunningGame.Start().EnterMenu();
        List<string> log = [];
        App.Log.Written += (_, text) => log.Add(text);
        Faults.Add(Fault.LostReply, "profile_ad_get_double");
        var late = Progress.AdGetDoubleCurrencies([new(10, CurrencyTypes.COINS)]);
        Assert.True(run.Host.ResultOf(Progress.GetAdChestReward("ad_1")).IsGranted);
        Assert.True(run.Host.ResultOf(late).IsGranted);
        run.Host.StepSeconds(1);
        Assert.DoesNotContain(log, line => line.Contains("desync"));
    }

    [Fact]
    public void An_answer_that_comes_in_the_next_run_is_not_blamed_for_the_coins_of_that_run()
    {
        using var run = RunningGame.Start().EnterMenu();
        List<string> log = [];
        App.Log.Written += (_, text) => log.Add(text);
        Faults.Delay = TimeSpan.FromSeconds(10);
        Progress.ExitFromCompanyMission("l1_m1", [100], new(0, CurrencyTypes.COINS), new(5, 0), "PilotGaveUp");

        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right, frames: 480);
        Assert.NotEmpty(TrackController.Instance.RaceCurrencies);
        run.Host.StepSeconds(2);
        GameModeManager.Instance.SetGameState(GameModeState.FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
        run.Host.StepSeconds(12);
        Assert.DoesNotContain(log, line => line.Contains("desync"));
    }
}
