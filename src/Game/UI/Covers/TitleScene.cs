using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The desert under the game's name, with a rover on its way to the finish.</summary>
public sealed class TitleScene : Component, IUpdate
{
    /// <summary>How far the rover can drive, from one side of the screen to the other.</summary>
    public const float TrackLength = 1100;

    const string Planet = "world/sand/";
    const float GroundHeight = 330, FinishPlace = 610, FinishScale = 0.78f, RoverScale = 0.75f, SwaySeconds = 30;

    public static readonly Color Dusk = Color.Hex("#5B57B0");

    /// <summary>The pictures from back to front: where their middle lies, and how far they sway as if the camera breathed.</summary>
    static readonly (string Picture, float Place, float Sway)[] Country =
        [("sky", 0, 0), ("layer1", 760, 8), ("layer2", -40, 18), ("layer3", 1160, 32), ("layer4", 160, 52)];

    static readonly (string Picture, float Place, float Scale)[] Props =
    [
        (Planet + "decor_cactus", -860, 1), (Planet + "decor_barrel_cactus", -735, 0.8f), (Planet + "decor_dead_tree", 985, 1),
        (Planet + "decor_agave", 880, 0.8f), ("ui/title/finish", FinishPlace, FinishScale),
    ];

    readonly List<Rect> layers = [];
    TitleRover rover = null!;

    /// <summary>Whether the rover is seen. If not, it is drawn all the same, to be ready when it is.</summary>
    public bool HasRover { get; init; } = true;

    /// <summary>The share of its way that the rover has driven.</summary>
    public float Progress { get; set; }

    public void Update()
    {
        var sway = (float)Math.Sin(App.Time.RealNow / SwaySeconds * Math.Tau);
        for (var i = 0; i < layers.Count; i++) layers[i].AnchoredPosition = new(Country[i].Place + Country[i].Sway * sway, 0);

        var way = Progress * TrackLength;
        rover.Way = way / RoverScale;
        rover.Object.Rect!.AnchoredPosition = new(way - TrackLength / 2, GroundHeight);
    }

    /// <summary>Nothing behind it is for the player.</summary>
    protected override void OnCreated() => Object.Add<NonDrawingGraphicUI>();

    protected override void OnEnabled()
    {
        AddCountry();
        foreach (var (picture, place, scale) in Props) Plant(this, picture, place, GroundHeight, scale);
        AddGround();

        rover = this.AddChild<TitleRover>("Rover").Pin(At.Bottom, default, TitleRover.Size);
        rover.Object.Add(new Group { Alpha = HasRover ? 1 : 0 });
        rover.Object.LocalScale = new(RoverScale);
        var overGround = this.AddRect("OverGround").Stretch(new(0, 0, 0, GroundHeight));
        overGround.Object.Add<ClipArea>();
        Plant(overGround, "ui/title/finish_front", FinishPlace, 0, FinishScale);

        this.AddChild<TitleLogo>("Logo").Pin(At.Top, new(0, -80), TitleLogo.Size * 0.75f);
        this.AddColor("Curtain", Dusk).Stretch().Object.Add<Curtain>();
    }

    /// <summary>The pictures are large, and may be wanted never again.</summary>
    protected override void OnDisabled()
    {
        layers.Clear();
        foreach (var piece in Object.Children) piece.Destroy();
    }

    void AddCountry()
    {
        const float Overlap = 3;
        var country = this.AddRect("Country").Stretch(new(0, -Overlap, 0, Overlap));
        foreach (var (picture, _, _) in Country)
        {
            var image = country.AddImage(picture, App.Assets.Sprite(Planet + picture)).Pin(At.Center);
            image.Object.Add<ContentAspectRatioFitter>();
            layers.Add(image.Rect);
        }
    }

    void AddGround()
    {
        const float EdgeHeight = 80, EdgeBelowGround = 50;
        this.AddImage("Soil", App.Assets.Pattern(Planet + "ground_fill"), SpriteFit.Tiled).Dock(Edge.Bottom, GroundHeight);
        this.AddImage("Depths", App.Assets.Sprite("ui/title/depths")).Dock(Edge.Bottom, 260);
        this.AddImage("Edge", App.Assets.Pattern(Planet + "ground_edge"), SpriteFit.Tiled)
            .Dock(Edge.Bottom, EdgeHeight, new(0, 0, 0, GroundHeight - EdgeBelowGround));
        Plant(this, "world/objects/fossil_fish", -760, 150);
        Plant(this, "world/objects/fossil_gear", 790, 130);
    }

    /// <param name="x">Units from the middle of the screen.</param>
    static void Plant(Component on, string art, float x, float y, float scale = 1)
    {
        var image = on.AddImage(art, App.Assets.Sprite(art));
        image.Rect.Set(At.Bottom, At.Bottom, image.Sprite!.Pivot, new(x, y), image.Sprite.Size * scale);
    }
}
