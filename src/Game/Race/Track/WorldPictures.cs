namespace Dunetrekka.Game;

public static class WorldPictures
{
    const int OverDecorations = 10;

    /// <summary>Adds a child that shows one of the world's objects; on the decorations' layer it stands before them.</summary>
    public static SpriteRenderer AddWorldPicture(this SceneObject thing, string name, string layer = DrawOrder.Decor, int order = 0) =>
        new SceneObject(name, thing).Add(new SpriteRenderer
        {
            Sprite = App.Assets.Sprite("world/objects/" + name, detail: Planet.Detail),
            SortingLayer = layer,
            SortingOrder = layer == DrawOrder.Decor ? OverDecorations + order : order,
        });
}
