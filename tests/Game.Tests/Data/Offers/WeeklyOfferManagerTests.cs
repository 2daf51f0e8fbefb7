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
}
