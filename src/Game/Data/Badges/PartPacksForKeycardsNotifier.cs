namespace Dunetrekka.Game;

/// <summary>How many purchases of a pack the player's keycards are enough for.</summary>
public sealed class PartPacksForKeycardsNotifier(UserProgress userProgress, string packId) : INotifier
{
    public int TargetsCount => userProgress.AvailablePartPacks.Value.ContainsKey(packId)
        ? CurrencyManager.BalanceOf(CurrencyTypes.KEYCARDS) / PartPacksManager.Instance.KeycardsFor(packId)
        : 0;
}
