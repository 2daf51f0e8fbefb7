using R3;

namespace Dunetrekka.Game;

/// <summary>Sells the weekly offers from Saturday to Sunday, by the device's calendar.</summary>
public sealed class WeeklyOfferManager
{
    public WeeklyOfferManager(SubclassWeeklyOffersConfig config)
    {
        TakeOver(config);
        Notifier = new(this);
        UpdateTimer();
    }

    /// <summary>Ids of the offers on sale; null outside the weekend.</summary>
    public ReactiveProperty<List<string>?> AvailableOffers { get; } = new();

    /// <summary>When the offers end.</summary>
    public DateTime NextUpdateTime { get; private set; }

    public WeeklyOfferNotifier Notifier { get; }

    static DateTime LocalTime => App.Time.Real.GetLocalNow().DateTime;

    static bool IsWeekend => LocalTime.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;

    public void MarkAsViewed() => Notifier.SeeNew();

    /// <summary>The services name offers on any day, and their answer may come after the weekend.</summary>
    public void TakeOver(SubclassWeeklyOffersConfig? config) => AvailableOffers.Value = IsWeekend ? config?.active_slots : null;

    /// <summary>Takes an offer that the player has bought off the list.</summary>
    public void TakeOff(string offerId)
    {
        if (AvailableOffers.Value is { } offers && offers.Contains(offerId)) AvailableOffers.Value = offers.FindAll(id => id != offerId);
    }

    void UpdateTimer()
    {
        if (IsWeekend)
        {
            NextUpdateTime = GetNextDayUpdateConfig(DayOfWeek.Monday);
            TimeManager.Instance.RegisterNewTimer("MondayWeeklyOffers", NextUpdateTime, Renew);
        }
        else TimeManager.Instance.RegisterNewTimer("SaturdayWeeklyOffers", GetNextDayUpdateConfig(DayOfWeek.Saturday), Renew);
    }

    /// <summary>An alarm may go off days late, when the computer wakes up: only the calendar tells what is due.</summary>
    async void Renew()
    {
        UpdateTimer();
        if (!IsWeekend) MarkAsViewed();
        AvailableOffers.Value = null;
        if (IsWeekend && await Backend.ProfileGetWeeklyOfferConfig() is { } answer) TakeOver(answer.Profile.weekly_offer_config);
    }

    /// <summary>The next midnight with which such a day begins, on the game's clock. Summer time may begin or end before it.</summary>
    static DateTime GetNextDayUpdateConfig(DayOfWeek targetDay)
    {
        var day = LocalTime.Date;
        while (day.DayOfWeek != targetDay) day = day.AddDays(1);
        return day - App.Time.Real.LocalTimeZone.GetUtcOffset(day) + (TimeManager.Instance.RealUtcTime - App.Time.UtcNow);
    }
}
