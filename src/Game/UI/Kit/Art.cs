namespace Dunetrekka.Game;

/// <summary>The interface's pictures by their short names.</summary>
public static class Art
{
    public static Sprite Kit(string name) => App.Assets.Sprite("ui/kit/" + name);

    public static Sprite Icon(string name) => App.Assets.Sprite("ui/icons/" + name);
}
