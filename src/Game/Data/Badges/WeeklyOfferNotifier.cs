namespace Dunetrekka.Game;

/// <summary>A weekly offer is new once a weekend.</summary>
public sealed class WeeklyOfferNotifier(WeeklyOfferManager weeklyOfferManager) : INotifier
{
    public bool HasNew =>
        Offer is { } offer && !(OfferMarks.TimeOf(offer) is { } seen && (TimeManager.Instance.RealUtcTime - seen).Days < 7);

    string? Offer => weeklyOfferManager.AvailableOffers.Value?.FirstOrDefault(offer => offer != "");

    public void SeeNew()
    {
        if (Offer is { } offer) OfferMarks.Set(offer);
    }
}
