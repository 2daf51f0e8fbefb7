using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The desert under the game's name, which fills the screen before there is anything to play.</summary>
public sealed class TitleScene : Component
{
    /// <summary>How high the ground stands.</summary>
    public const float GroundHeight = 300;

    protected override void OnCreated()
    {
        foreach (var (layer, shift) in new[] { ("sky", 0), ("layer1", 760), ("layer2", -40), ("layer3", 1160), ("layer4", 160) })
        {
            var image = this.AddImage(layer, Picture(layer)).Pin(At.Center, new(shift, 0));
            image.Object.Add(new AspectFit { Covers = true });
        }
        this.AddImage("Soil", Picture("ground_fill"), SpriteFit.Tiled).Dock(Edge.Bottom, GroundHeight);
        this.AddImage("Edge", Picture("ground_edge"), SpriteFit.Tiled).Dock(Edge.Bottom, 80, new(0, 0, 0, GroundHeight - 50));
        AddLogo(this.AddRect("Logo").Pin(At.Top, new(0, -90), new(1470, 360)));
    }

    static void AddLogo(Rect logo)
    {
        foreach (var piece in new[] { "key", "wheel", "shine", "name", "two" })
            logo.AddImage(piece, App.Assets.Sprite("ui/title/logo#" + piece)).Stretch();
    }

    static Sprite Picture(string name) => App.Assets.Sprite("world/sand/" + name);
}
