namespace Dunetrekka.Game;

/// <summary>Cards of one part in a reward.</summary>
/// <param name="ExtraValue">Cards that the part can't use any more; they are paid out.</param>
/// <param name="ValueBeforeAdding">The free cards that the player had before.</param>
/// <param name="IsNew">Whether the player had never had a card of this part.</param>
public sealed record PartCardUIAdapter(string ID, int AddedValue, int ExtraValue, int ValueBeforeAdding, bool IsNew)
{
    /// <summary>A range: the player's coins before and after the extra cards are paid out.</summary>
    public CurrencyItem ExtraCoins { get; private set; } = CurrencyItem.ZeroCoins;

    /// <summary>The added cards that count towards a level.</summary>
    public int KeptValue => Math.Max(AddedValue - ExtraValue, 0);

    public void SetExtraCoins(int from, int to) => ExtraCoins = new(from, to, CurrencyTypes.COINS);
}
