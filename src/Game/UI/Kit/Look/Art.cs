namespace Dunetrekka.Game;

/// <summary>The interface's pictures by their short names.</summary>
public static class Art
{
    public static Sprite Kit(string name) => App.Assets.Sprite("ui/kit/" + name);

    /// <summary>A piece that there is in several kinds, such as button_primary.</summary>
    public static Sprite Kit<T>(string name, T kind) where T : Enum => Kit($"{name}_{kind.ToString().ToLowerInvariant()}");

    public static Sprite Icon(string name) => App.Assets.Sprite("ui/icons/" + name);
}

/// <summary>The pictures of map and tournament by their short names.</summary>
static class MapArt
{
    public static Sprite Of(string name) => App.Assets.Sprite("ui/map/" + name);
}
