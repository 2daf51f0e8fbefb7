namespace Dunetrekka.Game;

/// <summary>The interface's pictures by their short names.</summary>
public static class Art
{
    public static Sprite Kit(string name) => App.Assets.Sprite("ui/kit/" + name);

    /// <summary>A piece that there is in several kinds, such as button_primary.</summary>
    public static Sprite Kit<T>(string name, T kind) where T : Enum => Kit($"{name}_{kind.ToString().ToLowerInvariant()}");

    public static Sprite Icon(string name) => App.Assets.Sprite("ui/icons/" + name);

    /// <summary>The name of a currency's icon.</summary>
    public static string IconOf(CurrencyTypes currency) => currency switch
    {
        CurrencyTypes.COINS => "coin",
        CurrencyTypes.CRYSTALS => "crystal",
        CurrencyTypes.KEYCARDS => "keycard",
        CurrencyTypes.BIOME_TOKEN_NORMAL => "token_normal",
        CurrencyTypes.BIOME_TOKEN_SAND => "token_sand",
        CurrencyTypes.BIOME_TOKEN_SNOW => "token_snow",
        CurrencyTypes.HALLOWEEN_CANDY => "candy",
        CurrencyTypes.XMAS_BELL => "bell",
        CurrencyTypes.STARS => "star",
        _ => throw new ArgumentOutOfRangeException(nameof(currency)),
    };
}
