namespace Dunetrekka.Game;

static class RouletteArt
{
    /// <summary>A picture of the wheel or its lever in its own size, which the pointer passes through.</summary>
    public static Image AddRoulettePiece(this Component parent, string name)
    {
        var image = parent.AddImage(name, App.Assets.Sprite("ui/roulette/" + name));
        image.CatchesPointer = false;
        return image;
    }
}
