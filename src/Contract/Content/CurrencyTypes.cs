namespace Dunetrekka.Contract;

/// <summary>What players own and pay with. The numbers are also the places of the icons among the inline pictures.</summary>
public enum CurrencyTypes
{
    COINS = 0,
    CRYSTALS = 1,
    KEYCARDS = 2,
    BIOME_TOKEN_NORMAL = 3,
    BIOME_TOKEN_SAND = 4,
    BIOME_TOKEN_SNOW = 5,
    HALLOWEEN_CANDY = 6,
    XMAS_BELL = 7,
    STARS = 8,
}
