namespace Dunetrekka.Game;

/// <summary>The pictures of the world's objects.</summary>
public static class WorldPictures
{
    const int OverDecorations = 10;

    /// <summary>The planets that have a group in drawings with a look for each planet.</summary>
    public static IReadOnlyList<BiomeType> Planets { get; } =
        [BiomeType.Terra, BiomeType.Sand, BiomeType.Ice, BiomeType.Cave, BiomeType.Acid, BiomeType.Xmas, BiomeType.Halloween];

    public static string LookOf(string drawing, BiomeType planet) => $"{drawing}#{planet.ToString().ToLowerInvariant()}";

    public static Sprite Sprite(string name, Palette? palette = null) => App.Assets.Sprite("world/objects/" + name, palette, Planet.Detail);

    /// <summary>Adds a child that shows a picture; on the decorations' layer it stands before them.</summary>
    public static SpriteRenderer AddWorldPicture(
        this SceneObject thing, string name, string layer = DrawOrder.Decor, int order = 0, Palette? palette = null) =>
        new SceneObject(name, thing).Add(new SpriteRenderer
        {
            Sprite = Sprite(name, palette), SortingLayer = layer, SortingOrder = layer == DrawOrder.Decor ? OverDecorations + order : order,
        });
}
