using System.Globalization;
using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests.Data;

public class BadgeTests
{
    [Fact]
    public void A_badge_for_many_adds_up_and_the_shop_takes_the_largest()
    {
        var badges = new List<INotifier> { new Waiting(2) };
        INotifier all = new CompositeNotifier(badges), shop = new GlobalShopNotifier(badges);
        badges.Add(new Waiting(3));

        Assert.Equal((5, 3, false), (all.TargetsCount, shop.TargetsCount, all.HasNew));
    }

    [Fact]
    public void Rewards_of_the_star_road_wait_and_those_of_the_pass_only_for_its_owner()
    {
        using var run = new TestRun(SmallGame.Begin);
        var progress = CoreData.BasicUserProgress!;
        var badge = new StarRoadNotifier(progress);
        SmallGame.WinStars(10);
        progress.OpenedStarsRewards.Value.Add(5);
        Assert.Equal(1, badge.TargetsCount);

        progress.UpdateAllInApps(["com.shop.prem_starroad_1"]);
        Assert.Equal(3, badge.TargetsCount);
    }

    [Theory]
    [InlineData(6.9, false)]
    [InlineData(7.0, true)]
    [InlineData(null, true)]
    public void A_weekly_offer_is_new_again_after_a_week(double? daysAgo, bool isNew)
    {
        // A Saturday.
        using var run = new TestRun();
        var now = TimeManager.Instance.RealUtcTime;
        run.Host.Wind(now.Date.AddDays((DayOfWeek.Saturday - now.DayOfWeek + 7) % 7).AddHours(12) - now);
        run.Host.Step();
        var badge = new WeeklyOfferNotifier(new(new() { active_slots = ["weekly_offer_1"], day_index = 0 }));
        App.Preferences.Set("NotifiedOffersweekly_offer_1", daysAgo is { } days
            ? TimeManager.Instance.RealUtcTime.AddDays(-days).ToString(CultureInfo.InvariantCulture)
            : "some day");

        Assert.Equal(isNew, badge.HasNew);
        badge.SeeNew();
        Assert.False(badge.HasNew);
    }

    [Fact]
    public void Part_packs_are_new_until_they_were_shown_or_are_over()
    {
        using var run = new TestRun(SmallGame.Begin);
        var packs = CoreData.BasicUserProgress!.AvailablePartPacks.Value;
        var now = TimeManager.Instance.RealUtcTime;
        packs["part_pack_free"] = DateTime.UnixEpoch;
        packs["part_pack_starter"] = now.AddHours(1);
        var badges = packs.Keys.ToDictionary(id => id, id => new PartPackNotifier(CoreData.BasicUserProgress, id));
        Assert.Equal((true, true, false), (badges["part_pack_free"].HasNew, badges["part_pack_starter"].HasNew, badges["part_pack_speed"].HasNew));

        App.Preferences.Set("NotifiedOfferspart_pack_free", "");
        packs["part_pack_starter"] = now.AddHours(-1);
        Assert.Equal((false, false), (badges["part_pack_free"].HasNew, badges["part_pack_starter"].HasNew));
    }

    [Theory, InlineData("r_keycards 1", 2), InlineData("r_keycards 2", 1), InlineData("", 2)]
    public void Keycards_are_counted_by_what_five_packs_cost(string price, int purchases)
    {
        using var run = new TestRun(SmallGame.Begin);
        PartPacksManager.Instance.ApplyGameConfig(
            SubGameConfig.Parse($$"""{ "part_packs": { "part_pack_ice": { "firstprice": "{{price}}", "otherprice": "{{price}}" } } }"""));
        CoreData.BasicUserProgress!.OpenedHints.Value.Add(ConstructorHintsManager.HINT_BOX);
        CurrencyManager.SetCurrency(new(14, CurrencyTypes.KEYCARDS), updateBar: true);
        var badge = new PartPacksForKeycardsNotifier(CoreData.BasicUserProgress, "part_pack_ice");
        Assert.Equal(0, badge.TargetsCount);

        CoreData.BasicUserProgress.AvailablePartPacks.Value["part_pack_ice"] = DateTime.UnixEpoch;
        Assert.Equal(purchases, badge.TargetsCount);
    }

    [Fact]
    public void Badges_of_missions_and_parts_gather_on_their_planets_and_categories()
    {
        using var run = new TestRun(SmallGame.Begin);
        var progress = CoreData.BasicUserProgress!;
        SmallGame.Open("l1_m1");
        Assert.False(progress.GlobalMissionsNotifier.HasNew || progress.GlobalPartsNotifier.HasNew);

        SmallGame.Open("l2_m1");
        SmallGame.Own("part_wheel", level: 0);
        Assert.Equal((false, true, true), (progress.BiomNotifiers["l1"].HasNew, progress.BiomNotifiers["l2"].HasNew, progress.GlobalMissionsNotifier.HasNew));
        Assert.Equal([RoverPartCategories.Wheel], progress.PartCategoriesNotifiers.Where(badge => badge.Value.HasNew).Select(badge => badge.Key));

        App.Preferences.Set("MissionVisitedl2_m1", "");
        progress.SeemedParts.Value.Add("part_wheel");
        Assert.False(progress.GlobalMissionsNotifier.HasNew || progress.GlobalPartsNotifier.HasNew);
    }

    sealed class Waiting(int count) : INotifier
    {
        public int TargetsCount => count;
    }
}
