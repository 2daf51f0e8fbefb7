using Dunetrekka.Game.Tests.Backend;

namespace Dunetrekka.Game.Tests.Data;

public class WeeklyOfferManagerTests
{
    /// <summary>By the device's calendar, wherever it is.</summary>
    [Fact]
    public void Offers_are_on_sale_from_Saturday_to_Sunday()
    {
        using var run = new TestRun(SmallGame.Begin);
        new FakeServices().Set(
            FakeServices.Endpoint, """{"data": {"Profile": {"weekly_offer_config": {"active_slots":["weekly_offer_1"]} } } }""");
        var offers = new WeeklyOfferManager(new() { active_slots = ["weekly_offer_1"] });
        var today = App.Time.Real.GetLocalNow().DateTime;
        var saturday = today.Date.AddDays(DayOfWeek.Saturday - today.DayOfWeek);
        Assert.Null(offers.AvailableOffers.Value);

        Wind(saturday - today - TimeSpan.FromSeconds(3));
        Assert.Null(offers.AvailableOffers.Value);
        Wind(TimeSpan.FromSeconds(3));
        Assert.Equal(["weekly_offer_1"], offers.AvailableOffers.Value);
        Assert.True(offers.Notifier.HasNew);

        offers = new(new() { active_slots = ["weekly_offer_1"] });
        Assert.Equal(["weekly_offer_1"], offers.AvailableOffers.Value);
        Wind(TimeSpan.FromDays(2));
        Assert.Null(offers.AvailableOffers.Value);

        void Wind(TimeSpan by)
        {
            run.Host.Wind(by);
            run.Host.StepSeconds(1);
        }
    }

    [Fact]
    public void A_purchase_that_ends_after_the_weekend_brings_no_offers_back()
    {
        using var run = new TestRun(SmallGame.Begin);
        new FakeServices().Set(
            FakeServices.Endpoint, """{"data": {"Profile": {"weekly_offer_config": {"active_slots":["weekly_offer_1"]} } } }""");
        var progress = CoreData.BasicUserProgress!;
        progress.GetWeeklyOfferConfig();
        run.Host.StepSeconds(1);
        Assert.Null(progress.WeeklyOfferManager!.AvailableOffers.Value);

        progress.UpdateWeeklyOffer("weekly_offer_2");
        run.Host.StepSeconds(1);
        Assert.Null(progress.WeeklyOfferManager.AvailableOffers.Value);
    }

    /// <summary>Summer time ends on Sunday, 25 October 2026. The whole process lives in that time zone meanwhile.</summary>
    [Fact(DisableParallelization = true)]
    public void Offers_follow_the_calendar_over_days_of_sleep_and_the_end_of_summer_time()
    {
        var zone = Environment.GetEnvironmentVariable("TZ");
        LiveIn("Europe/Berlin");
        try
        {
            using var run = new TestRun(SmallGame.Begin);
            new FakeServices().Set(
                FakeServices.Endpoint, """{"data": {"Profile": {"weekly_offer_config": {"active_slots":["weekly_offer_1"]} } } }""");
            var offers = new WeeklyOfferManager(new() { active_slots = [] });
            (string LocalTime, bool IsOnSale)[] wakings =
            [
                ("2026-10-09 20:00", false), ("2026-10-12 08:00", false), ("2026-10-18 10:00", true), ("2026-10-24 10:00", true),
                ("2026-10-25 23:30", true), ("2026-10-26 00:01", false), ("2026-10-31 00:01", true),
            ];
            foreach (var (time, isOnSale) in wakings)
            {
                run.Host.Wind(TimeZoneInfo.ConvertTimeToUtc(DateTime.Parse(time)) - App.Time.UtcNow);
                run.Host.StepSeconds(1);
                Assert.Equal((time, isOnSale), (time, offers.AvailableOffers.Value != null));
                if (isOnSale) Assert.Equal(TimeSpan.Zero, TimeZoneInfo.ConvertTimeFromUtc(offers.NextUpdateTime, TimeZoneInfo.Local).TimeOfDay);
            }
        }
        finally { LiveIn(zone); }

        static void LiveIn(string? zone)
        {
            Environment.SetEnvironmentVariable("TZ", zone);
            TimeZoneInfo.ClearCachedData();
        }
    }
}
