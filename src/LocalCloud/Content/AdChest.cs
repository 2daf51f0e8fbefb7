namespace Dunetrekka.LocalCloud;

sealed class AdChest
{
    public int Coins { get; init; }
    public int Crystals { get; init; }
    public int Keycards { get; init; }
    public SubclassCardsRarity Cards { get; init; } = new();
}
