namespace Dunetrekka.Game;

/// <summary>How many packs the player's keycards open.</summary>
public sealed class PartPacksForKeycardsNotifier(UserProgress userProgress, string packId) : INotifier
{
    public int TargetsCount => userProgress.AvailablePartPacks.Value.ContainsKey(packId)
        ? CurrencyManager.BalanceOf(CurrencyTypes.KEYCARDS) / PartPacksManager.PRICE_ONE_CHEST
        : 0;
}
