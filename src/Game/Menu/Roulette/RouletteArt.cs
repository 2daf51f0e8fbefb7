namespace Dunetrekka.Game;

static class RouletteArt
{
    /// <summary>A picture of the wheel or its lever in its own size.</summary>
    public static Image AddRoulettePiece(this Component parent, string name) =>
        parent.AddImage(name, App.Assets.Sprite("ui/roulette/" + name));
}
