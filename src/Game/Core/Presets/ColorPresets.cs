namespace Dunetrekka.Game;

public static class ColorPresets
{
    public const float MIDDLE_HEALTH_PERCENT = 0.4f;
    public const float CRITICAL_HEALTH_PERCENT = 0.2f;

    public static readonly Color NORMAL = HexColor(0xFFFFFF);
    public static readonly Color TRANSPARENT = HexColor(0xFFFFFF).WithAlpha(0);
    public static readonly Color TRANSPARENT_0_5 = HexColor(0xFFFFFF).WithAlpha(0.5f);
    public static readonly Color TRANSPARENT_0_7 = HexColor(0xFFFFFF).WithAlpha(0.7f);
    public static readonly Color TRANSPARENT_0_35 = HexColor(0xFFFFFF).WithAlpha(0.35f);
    public static readonly Color BG_MISSION_NORMAL = HexColor(0x586C7B);
    public static readonly Color BG_MISSION_BLACK = HexColor(0x000000).WithAlpha(0.4f);
    public static readonly Color DIFFICULTY_EASY = HexColor(0x9EDA62);
    public static readonly Color DIFFICULTY_NORMAL = HexColor(0x8EC2DF);
    public static readonly Color DIFFICULTY_HARD = HexColor(0xDD1414);
    public static readonly Color RARITY_COMMON = HexColor(0x99FFFF).WithAlpha(0.6f);
    public static readonly Color RARITY_RARE = HexColor(0xFFCCFF).WithAlpha(0.6f);
    public static readonly Color RARITY_EPIC = HexColor(0xF7B900).WithAlpha(0.6f);
    public static readonly Color RARITY_SHADOW_COMMON = HexColor(0x2576FD);
    public static readonly Color RARITY_SHADOW_RARE = HexColor(0x9821AB);
    public static readonly Color RARITY_SHADOW_EPIC = HexColor(0xFF8600).WithAlpha(0.8f);
    public static readonly Color STARROAD_LOCKED_REWARD_COLOR = HexColor(0x83949D);
    public static readonly Color PART_HEALTH_MIDDLE_COLOR = HexColor(0xFFF500);
    public static readonly Color PART_HEALTH_CRITICAL_COLOR = HexColor(0xFF001F);
    public static readonly Color CURRENCY_SHADOW_COINS = HexColor(0xFFAA00).WithAlpha(0.8f);
    public static readonly Color CURRENCY_SHADOW_CRYSTALS = HexColor(0xDB56BE).WithAlpha(0.8f);
    public static readonly Color CURRENCY_SHADOW_KEYCARDS = HexColor(0xB0FFF3).WithAlpha(0.6f);
    public static readonly Color LEADERBOARD_REWARD_BG_MAIN_YELLOW = HexColor(0xFD9800);
    public static readonly Color LEADERBOARD_REWARD_BG_GRADIENT_YELLOW = HexColor(0xE5B300);
    public static readonly Color LEADERBOARD_REWARD_BG_BORDER_YELLOW = HexColor(0xE5B300);
    public static readonly Color LEADERBOARD_REWARD_BG_MAIN_CYAN = HexColor(0x83AEC2);
    public static readonly Color LEADERBOARD_REWARD_BG_GRADIENT_CYAN = HexColor(0x94CDE9);
    public static readonly Color LEADERBOARD_REWARD_BG_BORDER_CYAN = HexColor(0x93CAE5);
    public static readonly Color LEADERBOARD_REWARD_BG_MAIN_ORANGE = HexColor(0xC54700);
    public static readonly Color LEADERBOARD_REWARD_BG_GRADIENT_ORANGE = HexColor(0xDC5D16);
    public static readonly Color LEADERBOARD_REWARD_BG_BORDER_ORANGE = HexColor(0xDC5D16);
    public static readonly Color LEADERBOARD_REWARD_BG_MAIN_RED = HexColor(0x7C3833);
    public static readonly Color LEADERBOARD_REWARD_BG_GRADIENT_RED = HexColor(0xA94E48);
    public static readonly Color LEADERBOARD_REWARD_BG_BORDER_RED = HexColor(0xAC544D);
    public static readonly Color LEADERBOARD_REWARD_BG_MAIN_VIOLET = HexColor(0x644E76);
    public static readonly Color LEADERBOARD_REWARD_BG_GRADIENT_VIOLET = HexColor(0x855C86);
    public static readonly Color LEADERBOARD_REWARD_BG_BORDER_VIOLET = HexColor(0x8D638F);

    /// <summary>An opaque colour from channels between 0 and 255.</summary>
    public static Color NormalizeColor(float r, float g, float b) => new(r / 255, g / 255, b / 255);

    /// <summary>An opaque colour from 0xRRGGBB.</summary>
    public static Color HexColor(int hex) => NormalizeColor(hex >> 16 & 0xFF, hex >> 8 & 0xFF, hex & 0xFF);

    public static Color GetShadowColorByPartRarity(RarityType rarityType) => rarityType switch
    {
        RarityType.Epic => RARITY_SHADOW_EPIC,
        RarityType.Rare => RARITY_SHADOW_RARE,
        _ => RARITY_SHADOW_COMMON,
    };

    public static Color GetShadowColorByCurrency(CurrencyTypes currencyType) => currencyType switch
    {
        CurrencyTypes.COINS => CURRENCY_SHADOW_COINS,
        CurrencyTypes.CRYSTALS => CURRENCY_SHADOW_CRYSTALS,
        CurrencyTypes.KEYCARDS => CURRENCY_SHADOW_KEYCARDS,
        _ => Color.White,
    };

    public static Color GetHPTextColor(float normalizedHP, Color? fallback = null) => normalizedHP switch
    {
        <= CRITICAL_HEALTH_PERCENT => PART_HEALTH_CRITICAL_COLOR,
        <= MIDDLE_HEALTH_PERCENT => PART_HEALTH_MIDDLE_COLOR,
        _ => fallback ?? Color.White,
    };

    public static Color GetGPBackgroundColor(float normalizedHP, Color? fallback = null) =>
        normalizedHP <= CRITICAL_HEALTH_PERCENT ? PART_HEALTH_CRITICAL_COLOR : fallback ?? Color.Black;

    /// <summary>The colours of a league's reward; none when there is no such league.</summary>
    public static (Color Main, Color Gradient, Color Border)? GetLeaderboardRewardBGColor(int leagueIndex) => leagueIndex switch
    {
        0 => (LEADERBOARD_REWARD_BG_MAIN_YELLOW, LEADERBOARD_REWARD_BG_GRADIENT_YELLOW, LEADERBOARD_REWARD_BG_BORDER_YELLOW),
        1 => (LEADERBOARD_REWARD_BG_MAIN_CYAN, LEADERBOARD_REWARD_BG_GRADIENT_CYAN, LEADERBOARD_REWARD_BG_BORDER_CYAN),
        2 => (LEADERBOARD_REWARD_BG_MAIN_ORANGE, LEADERBOARD_REWARD_BG_GRADIENT_ORANGE, LEADERBOARD_REWARD_BG_BORDER_ORANGE),
        3 => (LEADERBOARD_REWARD_BG_MAIN_RED, LEADERBOARD_REWARD_BG_GRADIENT_RED, LEADERBOARD_REWARD_BG_BORDER_RED),
        4 => (LEADERBOARD_REWARD_BG_MAIN_VIOLET, LEADERBOARD_REWARD_BG_GRADIENT_VIOLET, LEADERBOARD_REWARD_BG_BORDER_VIOLET),
        _ => null,
    };
}
