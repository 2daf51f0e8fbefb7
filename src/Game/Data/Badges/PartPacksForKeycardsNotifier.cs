namespace Dunetrekka.Game;

/// <summary>How many packs the player's keycards open.</summary>
public sealed class PartPacksForKeycardsNotifier(UserProgress userProgress, string packId) : INotifier
{
    const int KeycardsForPack = 5;

    public int TargetsCount => userProgress.AvailablePartPacks.Value.ContainsKey(packId)
        ? CurrencyManager.BalanceOf(CurrencyTypes.KEYCARDS) / KeycardsForPack
        : 0;
}
