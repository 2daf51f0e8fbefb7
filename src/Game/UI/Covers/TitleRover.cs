using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A rover that shakes with its engine and turns its wheels as far as it is moved.</summary>
sealed class TitleRover : Component, IUpdate
{
    public static readonly Vector2 Size = new(600, 400);

    const float Cell = 100, BigWheel = 97, SmallWheel = 48;

    /// <summary>The parts that nothing special happens to, with their lower left cells.</summary>
    static readonly (string Art, int Column, int Row)[] Parts =
    [
        ("battery_basic", 2, 1), ("frame_2x1", 3, 1), ("frame_1x1", 5, 1), ("turbine_basic", 0, 2), ("gyroscope", 1, 2),
        ("frame_1x1", 2, 2), ("package_big", 1, 3), ("cockpit_basic#back", 3, 2), ("pilot_seated", 3, 2), ("cockpit_basic#front", 3, 2),
    ];

    readonly List<(Image Wheel, float Radius)> wheels = [];
    Rect body = null!;
    Image flame = null!;
    float lastWay;

    /// <summary>How far it has driven, in its own units.</summary>
    public float Way { get; set; }

    public void Update()
    {
        const float ShakesPerSecond = 7, Shake = 3, FullSpeed = 600;
        var speed = App.Time.Delta > 0 ? (Way - lastWay) / App.Time.Delta : 0;
        lastWay = Way;

        body.AnchoredPosition = new(0, Shake * MathF.Abs((float)Math.Sin(App.Time.RealNow * ShakesPerSecond * Math.PI)));
        foreach (var (wheel, radius) in wheels) wheel.Object.LocalRotation = -Way / radius * 180 / MathF.PI % 360;
        flame.Object.LocalScale = Vector2.Lerp(flame.Object.LocalScale, new(Math.Clamp(speed / FullSpeed, 0, 1)), 0.2f);
    }

    protected override void OnCreated()
    {
        body = new SceneObject("Body").Add<Rect>();
        foreach (var (column, size, radius) in new[] { (0, 2, BigWheel), (3, 1, SmallWheel), (5, 1, SmallWheel) })
        {
            var art = size == 2 ? "wheel_big" : "wheel_basic";
            wheels.Add((Add(this, art + "#wheel", column, 0), radius));
            Add(this, art + "#shine", column, 0);
            Add(this, art + "#fork", column, 0);
            Add(body, art + "#mount", column, 0);
        }
        body.Object.SetParent(Object, keepPlace: false);
        body.Stretch();
        flame = Add(body, "turbine_flame", -2, 2);
        flame.Rect.Set(At.BottomLeft, At.BottomLeft, At.Right, new(0.24f * Cell, 2.5f * Cell), flame.Rect.Size);
        foreach (var (art, column, row) in Parts) Add(body, art, column, row);
    }

    static Image Add(Component on, string art, int column, int row)
    {
        var image = on.AddImage(art, App.Assets.Sprite("parts/" + art));
        var size = image.Rect.Size;
        image.Rect.Set(At.BottomLeft, At.BottomLeft, At.Center, new Vector2(column, row) * Cell + size / 2, size);
        return image;
    }
}
