using static Dunetrekka.Contract.CurrencyTypes;

namespace Dunetrekka.Game;

/// <summary>Which picture and which colour stand for a currency, a chest, a rarity or an attribute.</summary>
public sealed class SpriteHelperUI
{
    SpriteHelperUI() { }

    public static SpriteHelperUI Instance { get; } = new();

    public Color CoinsColor => Color.Hex("#FFC62E");
    public Color CrystalsColor => Color.Hex("#F28BDA");
    public Color KeyCardColor => Color.Hex("#B0FFF3");

    public Sprite DefaultSpriteCoin => GetCurrencyImage(COINS);
    public Sprite DefaultSpriteCrystal => GetCurrencyImage(CRYSTALS);
    public Sprite DefaultSpriteKeycard => GetCurrencyImage(KEYCARDS);
    public Sprite DefaultSpriteXmasBells => GetCurrencyImage(XMAS_BELL);

    /// <summary>The attributes that have an icon.</summary>
    public IReadOnlyList<RoverPartProperties> AllCategories { get; } = Enum.GetValues<RoverPartProperties>();

    /// <summary>The icons of <see cref="AllCategories"/>, in the same order.</summary>
    public IReadOnlyList<Sprite> AllSprites => [.. AllCategories.Select(property => GetSpriteByAttribute(property)!)];

    /// <summary>Shows in the garage where two parts are joined.</summary>
    public Sprite ConnectionMarkSprite => Art.Kit("connection_mark");

    public Sprite RedFlag => Art.Kit("flag_red");
    public Sprite GreenFlag => Art.Kit("flag_green");

    /// <summary>Stands for any suit of the pilot.</summary>
    public Sprite RewardSkin => Reward("suit");

    public Sprite? GetSpriteByAttribute(RoverPartProperties property) => property switch
    {
        RoverPartProperties.MaxSpeed => Art.Icon("max_speed"),
        RoverPartProperties.ToolbarComponent => Art.Icon("no_turning"),
        _ => AllCategories.Contains(property) ? Art.Icon(property.ToString().ToLowerInvariant()) : null,
    };

    public Color GetCurrencyColor(CurrencyTypes type) => type switch
    {
        COINS => CoinsColor,
        CRYSTALS => CrystalsColor,
        KEYCARDS => KeyCardColor,
        _ => Color.White,
    };

    public Sprite GetCurrencyImage(CurrencyTypes currencyType) => Art.Icon(currencyType switch
    {
        COINS => "coin",
        CRYSTALS => "crystal",
        KEYCARDS => "keycard",
        BIOME_TOKEN_NORMAL => "token_normal",
        BIOME_TOKEN_SAND => "token_sand",
        BIOME_TOKEN_SNOW => "token_snow",
        HALLOWEEN_CANDY => "candy",
        XMAS_BELL => "bell",
        STARS => "star",
        _ => throw new ArgumentOutOfRangeException(nameof(currencyType)),
    });

    /// <summary>A single piece of one of the four currencies that come as rewards.</summary>
    public Sprite? GetDefaultSprite(CurrencyTypes type) => type switch
    {
        COINS => DefaultSpriteCoin,
        CRYSTALS => DefaultSpriteCrystal,
        KEYCARDS => DefaultSpriteKeycard,
        XMAS_BELL => DefaultSpriteXmasBells,
        _ => null,
    };

    /// <summary>A large heap of a currency.</summary>
    public Sprite? GetRewardSprite(CurrencyTypes type) => HeapOf(type) is { } heap ? Reward(heap + "_large") : null;

    /// <summary>A small heap of a currency.</summary>
    public Sprite? GetRewardSpriteSmallPack(CurrencyTypes type) => HeapOf(type) is { } heap ? Reward(heap + "_small") : null;

    public Sprite? GetCurrencySpriteMiniPack(CurrencyTypes type) => type switch
    {
        COINS or CRYSTALS => GetRewardSpriteSmallPack(type),
        KEYCARDS => GetCurrencyImage(type),
        _ => null,
    };

    /// <summary>A chest is its own icon; a pack of cards has none.</summary>
    public Sprite? GetChestSprite(ChestType type, bool isIcon = false) => type switch
    {
        ChestType.Small => Chest("chest_common"),
        ChestType.Medium => Chest("chest_rare"),
        ChestType.Big => Chest("chest_epic"),
        ChestType.LocationCardPack when !isIcon => Chest("card_pack"),
        _ => null,
    };

    /// <summary>A square frame that stretches, with nothing inside.</summary>
    public Sprite GetPartRarityBorder(RarityType rarity) => Art.Kit("border", rarity);

    public Color GetRarityColor(RarityType rarity) => ColorPresets.GetShadowColorByPartRarity(rarity);

    public Sprite GetSpriteSliderCardRarity(RarityType rarity) => Art.Icon(rarity switch
    {
        RarityType.Epic => "card_epic",
        RarityType.Rare => "card_rare",
        _ => "card_common",
    });

    static string? HeapOf(CurrencyTypes type) =>
        type switch { COINS => "coins", CRYSTALS => "crystals", KEYCARDS => "keycards", XMAS_BELL => "bells", _ => null };

    static Sprite Reward(string name) => App.Assets.Sprite("ui/rewards/" + name);

    static Sprite Chest(string name) => App.Assets.Sprite("ui/chests/" + name);
}
