namespace Dunetrekka.LocalCloud;

/// <summary>A daily deal: either a reward text, or cards of a part that the player owns.</summary>
sealed class DealOffer
{
    public string Reward { get; init; } = "";
    public int Cards { get; init; }
    public RarityType Rarity { get; init; }

    /// <summary>One currency; empty is free.</summary>
    public string Price { get; init; } = "";
}
