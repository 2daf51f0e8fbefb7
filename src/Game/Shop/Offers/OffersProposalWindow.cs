namespace Dunetrekka.Game;

/// <summary>Shows an offer when the player comes into the menu. There is none yet.</summary>
public static class OffersProposalWindow
{
    public static bool IsWindowAvailable => ShopOfferController.IsOffersAvailable;
}
