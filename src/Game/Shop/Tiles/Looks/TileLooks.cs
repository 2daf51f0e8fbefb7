using Look = Dunetrekka.Game.ShopItemUIAnimation.ShopItemUIStruct;

namespace Dunetrekka.Game;

/// <summary>The larger a pack, the more it shines.</summary>
static class TileLooks
{
    public static Look[] Crystals =>
    [
        Glow(190, "#F28BDA40", 110, "#FFFFFF20", 0),
        Glow(230, "#F28BDA70", 140, "#FFFFFF40", 2),
        Glow(260, "#FF9BE4A0", 170, "#FFFFFF60", 4),
        Glow(290, "#FFB0D8C0", 200, "#FFFFFF80", 6),
        Glow(320, "#FFC9B0E0", 240, "#FFF3D6B0", 9),
        Glow(340, "#FFD23AFF", 290, "#FFF3D6FF", 12),
    ];

    public static Look[] Coins =>
    [
        Glow(190, "#FFE27A40", 110, "#FFFFFF20", 0),
        Glow(250, "#FFE27A90", 160, "#FFFFFF50", 4),
        Glow(300, "#FFE27AD0", 220, "#FFFFFF90", 8),
        Glow(340, "#FFF0A0FF", 290, "#FFFFFFFF", 12),
    ];

    /// <summary>A heap between its lights and its sparkles, with a label in the corner.</summary>
    public static (ShopItemUIAnimation Animation, BaseCurrencyContainerUI Heap) AddRankedHeap(this Rect ground, Look[] looks)
    {
        var glow = ground.AddHalo("Glow", Color.Clear);
        var core = ground.AddHalo("Core", Color.Clear);
        var heap = ground.AddHeap();
        var sparkles = ground.AddRect("Sparkles").Sized(0, 0).Object.Add(new ParticleSystem(new()
        {
            Sprites = [App.Assets.Sprite("effects/twinkle")], Shape = EmitterShape.Box(240, 140), Size = (36, 72), Lifetime = (0.5f, 0.95f),
            Speed = (10, 40), Spin = (-60, 60), SizeOverLife = Curve.Linear((0, 0), (0.35f, 1), (1, 0)), MaxCount = 24,
            MovesWithObject = true, InRealTime = true,
        }));
        return (ground.Object.Add(new ShopItemUIAnimation(glow, core, ground.AddPraise(), sparkles, looks)), heap);
    }

    public static UIShopItemLabel AddPraise(this Rect ground)
    {
        const float LightWidth = 50;
        var flag = ground.AddImage("Label", Art.Kit("button_danger"), SpriteFit.Sliced).Pin(At.TopLeft, new(-8, 4), new(168, 56));
        var text = flag.AddLabel("Text", "", Texts.Section with { Size = 30, Wraps = false }).Stretch(new(12, 0, 12, 8));
        var light = flag.AddChild<ClipArea>("Sweep").Stretch(new(8, 6, 8, 8)).AddImage("Light", Art.Kit("shine"));
        light.Rect.Set(At.BottomLeft, At.TopLeft, At.Center, new(-LightWidth, 0), new(LightWidth, 0));
        return flag.Object.Add(new UIShopItemLabel(light, flag, text));
    }

    static Look Glow(float width, string color, float coreWidth, string coreColor, int particles)
    {
        const float Flatness = 0.68f;
        return new(new(width, width * Flatness), Color.Hex(color), new(coreWidth, coreWidth * Flatness), Color.Hex(coreColor), particles);
    }
}
