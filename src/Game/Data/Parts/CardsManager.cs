namespace Dunetrekka.Game;

/// <summary>Tells how many cards are left for upgrades: players keep all cards for good, and levels only use them up.</summary>
public static class CardsManager
{
    public static int GetFreeCardsHas(string partID)
    {
        var progress = CoreData.BasicUserProgress!;
        if (!progress.PartCards.Value.TryGetValue(partID, out var cards)) return 0;
        var level = progress.GetRoverPartProgressByID(partID)?.Level.Value ?? 0;
        return cards.Value - Enumerable.Range(0, level + 1).Sum(used => RoverPartsManager.Instance.GetLevelPrice(partID, used).Cards);
    }

    /// <summary>How many cards are missing.</summary>
    public static int GetNeededCardsCount(string partID, int cardPrice) => Math.Max(0, cardPrice - GetFreeCardsHas(partID));
}
