using R3;

namespace Dunetrekka.Game;

/// <summary>Christmas bells: some for nothing each day, and more for each of three ads. The device knows what was taken.</summary>
public sealed class AdBellsOfferManager
{
    public const string OfferAdBellsID = "ad_bells_offer";

    /// <summary>How many bells each time brings.</summary>
    public const int OfferAdBellsRewardValue = SeasonRules.BellsOfOffer;

    /// <summary>How many ads a day bring some.</summary>
    public const int OfferAdBellsRewardsCount = 3;

    /// <summary>The variant without an ad; the others are "1" to "3".</summary>
    public const string FreePrefix = "free";

    public const string FreeRewardID = "free_xmas_reward";
    public const string ADRewardID = "ad_xmas_reward";

    const string Renewal = "AdBellsOfferFree";

    public AdBellsOfferManager()
    {
        HasAdBells = new(HasAdBellsOffers());
        Notifier = new(this);
        UpdateTimer();
    }

    /// <summary>Whether something can be taken today.</summary>
    public ReactiveProperty<bool> HasAdBells { get; }

    /// <summary>When there are free bells again.</summary>
    public DateTime NextUpdateTime { get; private set; }

    public BellsOfferNotifier Notifier { get; }

    /// <summary>Whether a variant can be taken today.</summary>
    public bool HasAdBellsOffer(string variant) => OfferMarks.IsEmpty(OfferAdBellsID + variant)
        || OfferMarks.TimeOf(OfferAdBellsID + variant) is { } taken && TimeManager.Instance.RealUtcTime.Date > taken.Date;

    public bool HasAdBellsOffers() => HasAdBellsOffer(FreePrefix) || HasAdBellsOffer($"{OfferAdBellsRewardsCount}");

    /// <summary>Announces again whether something can be taken.</summary>
    public void UpdateHasAdBells() => HasAdBells.OnNext(HasAdBellsOffers());

    /// <summary>Waits for the day after the free ones were taken.</summary>
    public void UpdateTimer()
    {
        if (OfferMarks.TimeOf(OfferAdBellsID + FreePrefix) is not { } taken) return;
        NextUpdateTime = taken.Date.AddDays(1);
        TimeManager.Instance.ResetTimer(Renewal);
        TimeManager.Instance.RegisterNewTimer(Renewal, NextUpdateTime, UpdateHasAdBells);
    }

    public void WriteFreePrefs() => OfferMarks.Set(OfferAdBellsID + FreePrefix);

    /// <summary>Uses up the first ad that is left.</summary>
    public void WriteAdPrefs()
    {
        var ad = 1;
        while (ad < OfferAdBellsRewardsCount && !HasAdBellsOffer($"{ad}")) ad++;
        OfferMarks.Set($"{OfferAdBellsID}{ad}");
    }

    public void MarkAsViewed() => Notifier.SeeNew();
}
