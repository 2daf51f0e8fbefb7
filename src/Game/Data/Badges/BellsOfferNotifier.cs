namespace Dunetrekka.Game;

/// <summary>The bells offer is new until it was shown once, and free once a day.</summary>
public sealed class BellsOfferNotifier(AdBellsOfferManager adBellsOfferManager) : INotifier
{
    public bool HasNew => !OfferMarks.Has(AdBellsOfferManager.OfferAdBellsID);

    public bool HasFree => adBellsOfferManager.HasAdBellsOffer(AdBellsOfferManager.FreePrefix);

    public void SeeNew() => OfferMarks.Set(AdBellsOfferManager.OfferAdBellsID);
}
