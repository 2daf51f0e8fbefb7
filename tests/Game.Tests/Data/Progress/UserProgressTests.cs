using Dunetrekka.Contract;
using Dunetrekka.Game.Tests.Backend;

namespace Dunetrekka.Game.Tests.Data.Progress;

public class UserProgressTests
{
    [Fact]
    public void A_profile_with_oddities_is_taken_over_as_far_as_it_makes_sense()
    {
        using var run = new TestRun(SmallGame.Begin);
        var warnings = new List<string>();
        App.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Warning) warnings.Add(text);
        };

        var progress = new UserProgress(new()
        {
            active_pilot_skin = ["Comet_HELM", "comet_pants", "comet_helm"],
            company_missions = [Record("l1_m1", stars: 2), Record("l1_m1", stars: 3), Record("l2_m1", stars: 1)],
            wallet = [new() { ID = "Keycards", count = 10 }, new() { ID = "doubloons", count = 7 }, new() { ID = "stars", count = 99 }],
            available_part_packs = [new() { ID = "part_pack_free" }, new() { ID = "part_pack_speed", complete_time = 5 }],
        });

        Assert.Equal(3, warnings.Count);
        Assert.Equal(["comet_helm", "comet_pants"], progress.PilotSkin.Value.Values);
        Assert.Equal((3, 3), (progress.CollectedStars.CurrentValue, CurrencyManager.BalanceOf(CurrencyTypes.STARS)));
        Assert.Equal(10, CurrencyManager.BalanceOf(CurrencyTypes.KEYCARDS));
        Assert.Equal([DateTime.UnixEpoch, DateTime.UnixEpoch], progress.AvailablePartPacks.Value.Values);
        Assert.Empty(progress.OpenedHints.Value);
        Assert.True(progress.HasFirstMissionOnly);
    }

    [Fact]
    public void What_the_game_no_longer_has_keeps_nobody_out()
    {
        using var run = new TestRun(SmallGame.Begin);
        var progress = new UserProgress(new()
        {
            company_mission_selected = "l9_m1",
            company_missions = [Record("l1_m1", stars: 2), Record("l9_m1", stars: 3)],
            rover_parts = [new() { ID = "part_hovercraft" }, new() { ID = "part_wheel", count = 4 }],
            part_cards = [new() { ID = "part_hovercraft", count = 9 }],
            garage_1 = [new() { ID = "part_hovercraft", name = "old", position = new() }, new() { ID = "part_wheel", name = "wheel", position = new() }],
            available_pilot_skins = ["pirate_helm", "comet_helm"],
            active_pilot_skin = ["pirate_helm"],
        });

        Assert.Equal(("l1_m1", "l1_m1"), (progress.ActiveCompanyMissionID.Value, progress.CompanyMissions.Value.Keys.Single()));
        Assert.Equal(("part_wheel", "part_wheel"), (progress.RoverParts.Value.Keys.Single(), progress.Garage_1.Single().ID));
        Assert.Equal("comet_helm", progress.AvailablePilotSkins.Value.Single());
        Assert.Equal((0, 0), (progress.PartCards.Value.Count, progress.PilotSkin.Value.Count));
    }

    [Fact]
    public void Keycards_that_arrive_open_a_hint_once()
    {
        using var run = new TestRun(SmallGame.Begin);
        var services = new FakeServices();
        var progress = CoreData.BasicUserProgress!;

        foreach (var keycards in new[] { 5, 1, 1 }) CurrencyManager.AddCurrency(new(keycards, CurrencyTypes.KEYCARDS), updateBar: true);
        run.Host.StepSeconds(1);
        Assert.Equal(["hint_box"], progress.OpenedHints.Value);
        Assert.Equal(1, services.CountOf(FakeServices.Endpoint));
    }

    [Fact]
    public void Levels_bring_copies_as_their_table_says()
    {
        using var run = new TestRun(SmallGame.Begin);
        SmallGame.Own("part_wheel", level: 0);
        var wheel = CoreData.BasicUserProgress!.RoverParts.Value["part_wheel"];

        Assert.Equal(2, wheel.NextLevelToIncrementCount);
        wheel.UpLevel();
        Assert.Equal((1, 1), (wheel.Level.Value, wheel.Count.Value));
        wheel.UpLevel();
        Assert.Equal((2, 3, -1), (wheel.Level.Value, wheel.Count.Value, wheel.NextLevelToIncrementCount));
    }

    [Fact]
    public void Whoever_waits_for_an_answer_finds_the_progress_up_to_date()
    {
        using var run = new TestRun(SmallGame.Begin);
        var services = new FakeServices();
        services.Set(FakeServices.Endpoint, """
            {"data":{"profileAndRewardResponse":{
              "rewards":[{"ID":"5","currencies":[{"ID":"coins","count":100}],"part_cards":[{"ID":"part_wheel","count":3}]}],
              "profile":{"wallet":[{"ID":"coins","count":100}],"part_cards":[{"ID":"part_wheel","count":3}],"available_part_packs":[]}}}}
            """);
        var progress = CoreData.BasicUserProgress!;
        var seen = new List<(ClaimOutcome, bool, int)>();
        App.Log.Written += (_, text) => Assert.DoesNotContain("desync", text);

        for (var time = 0; time < 2; time++) Claim();
        run.Host.StepSeconds(1);
        Assert.Equal([(ClaimOutcome.Refused, false, 0), (ClaimOutcome.Granted, true, 100)], seen);
        Assert.Equal(3, progress.PartCards.Value["part_wheel"].Value);
        Assert.True(progress.IsRoverPartBought("part_wheel"));

        async void Claim() => seen.Add((
            (await progress.GetStarroadReward(5)).Outcome,
            progress.IsStarResourceGiven(5, isPremRoad: false),
            CurrencyManager.BalanceOf(CurrencyTypes.COINS)));
    }

    [Fact]
    public void What_was_done_before_changes_nothing_and_isnt_sent_again()
    {
        using var run = new TestRun(SmallGame.Begin);
        var services = new FakeServices();
        services.Set(FakeServices.Endpoint, """{"data":{"profileAndRewardResponse":{"rewards":[{"ID":""}]}}}""");
        var progress = CoreData.BasicUserProgress!;
        for (var time = 0; time < 2; time++)
        {
            progress.MakePartSeemed("part_wheel", new(10, CurrencyTypes.COINS));
            progress.SaveCompanyRoverToGarage([new() { ID = "part_wheel", name = "wheel", position = new() { x = 50 } }]);
            progress.AddTutorialStep(3);
            progress.ViewHint("hint_box");
            progress.MarkOfferAsShowed("prem_starroad_2");
            progress.GetUpdateReward();
        }
        Assert.True(run.Host.ResultOf(progress.GetDailyDealsReward("deal_1")).IsRefused);
        progress.SendSocialData("", "42");
        run.Host.StepSeconds(1);

        Assert.Equal(6, services.CountOf(FakeServices.Endpoint));
        Assert.Equal((10, 100), (CurrencyManager.BalanceOf(CurrencyTypes.COINS), CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS)));
    }

    [Fact]
    public void An_extra_is_paid_for_at_once()
    {
        using var run = new TestRun(SmallGame.Begin);
        _ = new FakeServices();
        SmallGame.Own("part_wheel", level: 2);
        CurrencyManager.AddCurrency(new(12, CurrencyTypes.CRYSTALS), updateBar: true);

        CoreData.BasicUserProgress!.UpgradePartExtra("part_wheel");
        Assert.Equal(7, CurrencyManager.GetCurrency(CurrencyTypes.CRYSTALS).BarBalanceItem.Price);
        Assert.True(RoverPartsManager.Instance.IsExtraPropertyOwned("part_wheel"));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Whoever_is_known_elsewhere_chooses_a_profile(int linking, bool isAsked)
    {
        using var run = new TestRun(SmallGame.Begin);
        new FakeServices().Set(FakeServices.Endpoint, $$"""{"data": {"Profile": {"can_linking":{{linking}} } } }""");

        CoreData.BasicUserProgress!.SendSocialData("Ann", "42");
        run.Host.StepSeconds(1);
        Assert.Equal(isAsked, UIManager.Instance.HasOpenWindow);
    }

    static SubclassMissionProgress Record(string mission, int stars) => new() { ID = mission, stars = stars, completed = true };
}
