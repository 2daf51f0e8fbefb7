using R3;

namespace Dunetrekka.Game.Tests.Data;

public class AdBellsOfferManagerTests
{
    [Fact]
    public void Bells_are_there_once_for_nothing_and_three_times_for_ads_and_come_back_at_midnight()
    {
        using var run = new TestRun();
        var bells = new AdBellsOfferManager();
        var announced = new List<bool>();
        bells.HasAdBells.Skip(1).Subscribe(announced.Add);

        bells.WriteFreePrefs();
        bells.UpdateHasAdBells();
        Assert.False(bells.HasAdBellsOffer("free"));
        foreach (var ad in new[] { "1", "2", "3" })
        {
            Assert.True(bells.HasAdBellsOffer(ad) && bells.HasAdBellsOffers());
            bells.WriteAdPrefs();
            Assert.False(bells.HasAdBellsOffer(ad));
        }
        bells.UpdateHasAdBells();
        bells.UpdateTimer();
        Assert.Equal([true, false], announced);

        // The player signs in again.
        bells = new();
        bells.HasAdBells.Skip(1).Subscribe(announced.Add);
        var midnight = TimeManager.Instance.RealUtcTime.Date.AddDays(1);
        Assert.Equal((midnight, midnight), (bells.NextUpdateTime, TimeManager.Instance.GetTimerDate("AdBellsOfferFree")));
        run.Host.Wind(midnight - TimeManager.Instance.RealUtcTime);
        run.Host.Step(2);
        Assert.Equal([true, false, true], announced);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("no time", false)]
    public void An_empty_record_is_none_and_one_that_cant_be_read_blocks(string record, bool isAvailable)
    {
        using var run = new TestRun();
        App.Preferences.Set("NotifiedOffersad_bells_offerfree", record);

        Assert.Equal(isAvailable, new AdBellsOfferManager().HasAdBellsOffer("free"));
    }
}
