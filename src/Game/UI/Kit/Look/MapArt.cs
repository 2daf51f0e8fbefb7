namespace Dunetrekka.Game;

/// <summary>The pictures of map and tournament by their short names.</summary>
static class MapArt
{
    public static Sprite Of(string name) => App.Assets.Sprite("ui/map/" + name);
}
