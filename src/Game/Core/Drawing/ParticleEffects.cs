namespace Dunetrekka.Game;

/// <summary>The particle effects of the race. Every call gives settings of its own, to be tuned while they run.</summary>
public static class ParticleEffects
{
    static readonly Curve Puff = Curve.Smooth((0, 0.3f), (0.15f, 1), (0.5f, 0.85f), (1, 0));
    static readonly EmitterShape Thrown = EmitterShape.Circle(0, arc: 45);

    /// <summary>What wheels throw up flies before the plants, and falls behind the ground's edge.</summary>
    const int BeforePlants = 100;

    static readonly Color Dust = Color.Hex("#FFEBC8");

    /// <summary>What a turning wheel throws up; the wheel sets direction, speed and number.</summary>
    public static ParticleSettings WheelDust(params string[] colors) => Cloud([.. colors.Select(Color.Hex)]) with
    {
        Shape = Thrown with { Radius = 0.3f },
        Lifetime = (0.35f, 0.9f),
        Size = (0.2f, 0.5f),
        Drag = 5,
        Gravity = -1.2f,
        SortingLayer = DrawOrder.Decor,
        SortingOrder = BeforePlants,
    };

    /// <summary>Lumps of whatever wheels dig into.</summary>
    public static ParticleSettings Crumbs(params string[] colors) => Bits("crumb", colors) with { Size = (0.12f, 0.28f) };

    public static ParticleSettings Blades(params string[] colors) => Bits("blade", colors) with { Size = (0.24f, 0.4f), Drag = 1.5f };

    public static ParticleSettings Drops(params string[] colors) => Bits("drop", colors) with { Size = (0.18f, 0.4f), FacesAhead = true };

    /// <summary>Drops where something falls into a pool.</summary>
    public static ParticleSettings Splash(params string[] colors) => Drops(colors) with
    {
        Shape = EmitterShape.Cone(direction: 90, angle: 70, radius: 0.4f),
        Speed = (3, 7),
        Size = (0.3f, 0.6f),
        Lifetime = (0.4f, 0.7f),
        SortingLayer = DrawOrder.Objects,
    };

    /// <summary>Bubbles that swell on a pool and burst.</summary>
    public static ParticleSettings Bubbles(float width, string color) => new()
    {
        Sprites = [Art("bubble")],
        SortingLayer = DrawOrder.Objects,
        Rate = 1,
        Shape = EmitterShape.Edge(width),
        Speed = (0.05f, 0.3f),
        Lifetime = (0.7f, 1.4f),
        Size = (0.2f, 0.45f),
        SizeOverLife = Curve.Smooth((0, 0.2f), (0.85f, 1), (1, 1.25f)),
        StartColor = OneOf(color),
    };

    /// <summary>Glow that rises from a pool that eats something.</summary>
    public static ParticleSettings AcidGlow(float width, string color) => Bubbles(width, color) with
    {
        Sprites = [Art("glow")],
        Rate = width * 2,
        Speed = (0.2f, 0.7f),
        Size = (1.2f, 2.2f),
        SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (1, 0)),
    };

    /// <summary>Bubbles that tell that a geyser is about to erupt.</summary>
    public static ParticleSettings GeyserBubbles(float width, string color) =>
        Bubbles(width, color) with { Rate = width * 7, Speed = (0.8f, 2.4f), Lifetime = (0.4f, 0.8f), Size = (0.25f, 0.55f) };

    public static ParticleSettings GeyserFoam(float width, params string[] colors) => WheelDust(colors) with
    {
        Rate = width * 7,
        Shape = EmitterShape.Edge(width),
        Speed = (1, 3),
        Size = (0.35f, 0.7f),
    };

    public static ParticleSettings GeyserSpray(float width, params string[] colors) => Drops(colors) with
    {
        Rate = width * 6,
        Shape = EmitterShape.Edge(width),
        Speed = (3, 7),
        Lifetime = (0.5f, 0.9f),
        Size = (0.25f, 0.45f),
        Noise = 2.5f,
    };

    public static ParticleSettings GeyserSteam(float width, params string[] colors) => GeyserFoam(width, colors) with
    {
        Rate = width * 5,
        Speed = (2, 5),
        Drag = 1.5f,
        Lifetime = (0.6f, 1.2f),
        Size = (0.5f, 1),
        Noise = 1.2f,
    };

    /// <summary>Drift about where nothing has weight.</summary>
    public static ParticleSettings Motes(float width, float height) => new()
    {
        Sprites = [Art("twinkle"), Art("bubble")],
        SortingLayer = DrawOrder.Decor,
        SortingOrder = BeforePlants,
        Rate = width * height / 14,
        Shape = EmitterShape.Box(width, height),
        Speed = (0.1f, 0.4f),
        Lifetime = (1.5f, 3),
        Size = (0.2f, 0.45f),
        SizeOverLife = Curve.Smooth((0, 0), (0.4f, 1), (1, 0)),
        Spin = (-60, 60),
        Noise = 0.3f,
    };

    /// <summary>Rolls away to both sides from where something heavy came down.</summary>
    public static ParticleSettings LandingDust() => Cloud(Dust) with
    {
        Bursts = [new(22)],
        Shape = EmitterShape.Circle(0.3f, arc: 180),
        Speed = (1, 7),
        Lifetime = (0.4f, 1),
        Size = (0.25f, 0.6f),
        Drag = 6,
        Gravity = 4,
    };

    public static ParticleSettings Smoke() => Cloud(Color.Hex("#B4C0D2"), Color.Hex("#DCE5EF")) with
    {
        Sprites = [Art("wisp#ball")],
        Backing = Art("wisp#back"),
        Rate = 12,
        Shape = EmitterShape.Cone(direction: 90, angle: 40, radius: 0.06f),
        Speed = (1.2f, 2),
        SpeedOverLife = Curve.Linear((0, 1), (1, 0.5f)),
        Lifetime = (0.9f, 1.8f),
        Size = (0.35f, 0.75f),
        SizeOverLife = Curve.Smooth((0, 0.3f), (0.45f, 1), (1, 0)),
        Noise = 1.2f,
        InheritedVelocity = 0.3f,
    };

    public static ParticleSettings Sparks() => new()
    {
        Sprites = [Art("spark")],
        Shape = EmitterShape.Cone(direction: 90, angle: 120),
        Speed = (3, 9),
        Lifetime = (0.25f, 0.6f),
        Size = (0.25f, 0.55f),
        SizeOverLife = Curve.Linear((0, 1), (0.5f, 0.9f), (1, 0)),
        Gravity = 14,
        FacesAhead = true,
    };

    /// <summary>What a flame throws behind it.</summary>
    public static ParticleSettings Embers() => Sparks() with
    {
        SortingOrder = -1,
        SortingLayer = DrawOrder.Rover,
        Shape = EmitterShape.Cone(direction: 180, angle: 24, radius: 0.2f),
        Speed = (9, 16),
        Lifetime = (0.15f, 0.4f),
        Size = (0.15f, 0.4f),
        InheritedVelocity = 1,
        Gravity = 0,
    };

    /// <summary>What little a rocket smokes all the time.</summary>
    public static ParticleSettings TurbineSmoke() => IdleSmoke() with
    {
        Rate = 5,
        Shape = EmitterShape.Cone(direction: 150, angle: 30, radius: 0.1f),
        Size = (0.25f, 0.45f),
        InheritedVelocity = 0.85f,
    };

    /// <summary>Smoke from an exhaust whose engine has nothing to do.</summary>
    public static ParticleSettings IdleSmoke() => Smoke() with
    {
        Rate = 7,
        SortingLayer = DrawOrder.Rover,
        SortingOrder = -1,
        Speed = (0.5f, 1),
        Lifetime = (0.5f, 1),
        Size = (0.2f, 0.4f),
        InheritedVelocity = 0.6f,
    };

    /// <summary>Smoke from an exhaust whose engine gives all it has.</summary>
    public static ParticleSettings ExhaustSmoke() => Smoke() with
    {
        Rate = 36,
        SortingLayer = DrawOrder.Rover,
        SortingOrder = -1,
        StartColor = new((0, Color.Hex("#5F6C8B")), (1, Color.Hex("#8EA0B8"))),
        Speed = (2.5f, 4.5f),
        Lifetime = (0.4f, 0.9f),
        Size = (0.4f, 0.75f),
        InheritedVelocity = 0.6f,
    };

    /// <summary>Wind behind a propeller, which sets its speed.</summary>
    public static ParticleSettings Wind() => new()
    {
        Sprites = [Art("wind")],
        SortingLayer = DrawOrder.Rover,
        SortingOrder = -1,
        Rate = 70,
        Shape = EmitterShape.Box(0.9f, 0.1f) with { Rotation = 90 },
        Lifetime = (0.15f, 0.35f),
        Size = (0.6f, 1.3f),
        SizeOverLife = Curve.Smooth((0, 0.3f), (0.3f, 1), (1, 0)),
        InheritedVelocity = 0.9f,
        FacesAhead = true,
    };

    /// <summary>What a witch's broom rides on.</summary>
    public static ParticleSettings Magic() => Cloud() with
    {
        StartColor = OneOf("#D9F78F", "#A3D145", "#D9F78F", "#9B6BE0"),
        SortingLayer = DrawOrder.Rover,
        SortingOrder = -1,
        Rate = 50,
        Shape = EmitterShape.Cone(direction: 180, angle: 16, radius: 0.12f),
        Speed = (4, 7),
        Lifetime = (0.25f, 0.45f),
        Size = (0.4f, 0.7f),
        SizeOverLife = Curve.Smooth((0, 0.6f), (0.2f, 1), (1, 0)),
        InheritedVelocity = 0.8f,
        Noise = 2,
    };

    public static ParticleSettings Stars() => new()
    {
        Sprites = [Art("star")],
        SortingLayer = DrawOrder.Rover,
        Rate = 50,
        Shape = EmitterShape.Cone(direction: 180, angle: 50, radius: 0.2f),
        Speed = (3, 9),
        Lifetime = (0.3f, 0.8f),
        Size = (0.12f, 0.32f),
        SizeOverLife = Curve.Smooth((0, 0), (0.2f, 1), (1, 0)),
        Rotation = (0, 72),
        Spin = (-300, 300),
        InheritedVelocity = 0.5f,
        Gravity = 2,
    };

    /// <summary>Blows off to the object's right.</summary>
    public static ParticleSettings Gas() => Cloud(Color.Hex("#C6F0FF"), Color.White) with
    {
        SortingLayer = DrawOrder.Rover,
        Rate = 45,
        Shape = EmitterShape.Cone(direction: 0, angle: 18, radius: 0.05f),
        Speed = (5, 8),
        Drag = 3,
        Lifetime = (0.3f, 0.7f),
        Size = (0.2f, 0.5f),
        InheritedVelocity = 0.6f,
    };

    /// <summary>Sparks of a fuse.</summary>
    public static ParticleSettings Fuse() => Sparks() with
    {
        SortingLayer = DrawOrder.Rover,
        Rate = 14,
        Speed = (1, 3),
        Size = (0.1f, 0.25f),
        Gravity = 8,
        InheritedVelocity = 0.7f,
    };

    /// <summary>Light that a hover board stands on.</summary>
    /// <param name="width">Of the board, in metres.</param>
    public static ParticleSettings Ripples(float width) => new()
    {
        Sprites = [Art("ripple")],
        SortingLayer = DrawOrder.Rover,
        SortingOrder = -1,
        Rate = 5,
        Shape = EmitterShape.Point with { Arc = 0, Rotation = 270 },
        Speed = 0.5f,
        Lifetime = 0.7f,
        Size = width * 0.9f,
        SizeOverLife = Curve.Linear((0, 0.5f), (1, 1)),
        ColorOverLife = new((0, Color.White.WithAlpha(0)), (0.3f, Color.White), (1, Color.White.WithAlpha(0))),
        MovesWithObject = true,
    };

    public static ParticleSettings Confetti() => new()
    {
        Sprites = [Art("confetti_strip"), Art("confetti_disc"), Art("confetti_curl")],
        Bursts = [new(80)],
        Shape = EmitterShape.Cone(direction: 90, angle: 70),
        Speed = (4, 20),
        Lifetime = (2, 4),
        Size = (0.22f, 0.4f),
        SizeOverLife = Curve.Linear((0, 0.4f), (0.05f, 1), (0.9f, 1), (1, 0)),
        Rotation = (0, 360),
        Spin = (-200, 200),
        Flutter = (0.3f, 1.2f),
        StartColor = OneOf("#FF8A1F", "#E8452C", "#17B5A6", "#FFC62E", "#9B6BE0", "#5CC8F2"),
        Drag = 3,
        Gravity = 5,
        Noise = 1,
    };

    /// <summary>Glints that come and go on something precious.</summary>
    public static ParticleSettings Twinkle() => new()
    {
        Sprites = [Art("twinkle")],
        Rate = 5,
        Shape = EmitterShape.Circle(0.36f),
        Lifetime = (0.5f, 0.9f),
        Size = (0.2f, 0.42f),
        SizeOverLife = Curve.Smooth((0, 0), (0.35f, 1), (1, 0)),
        Spin = (40, 90),
        MovesWithObject = true,
    };

    /// <summary>Light that runs over a part that is charged.</summary>
    public static ParticleSettings Charge((int Width, int Height) cells) => new()
    {
        Sprites = [Art("twinkle")],
        Bursts = [new(7 * cells.Width * cells.Height)],
        Duration = 0.1f,
        Shape = EmitterShape.Box(cells.Width, cells.Height),
        Lifetime = (0.3f, 0.6f),
        Speed = (0.2f, 0.8f),
        Size = (0.25f, 0.5f),
        SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (1, 0)),
        StartColor = OneOf("#D9F78F", "#FFFFFF", "#7FBF2E"),
        Spin = (90, 240),
        MovesWithObject = true,
    };

    /// <summary>Sparks off a part that was hit.</summary>
    public static ParticleSettings HitSparks((int Width, int Height) cells) => Sparks() with
    {
        Shape = EmitterShape.Cone(direction: 90, angle: 360, radius: 0.4f * Math.Min(cells.Width, cells.Height)),
        Speed = (2, 6),
        Size = (0.15f, 0.35f),
        InheritedVelocity = 0.8f,
    };

    /// <summary>Smoke of a part that has taken damage.</summary>
    public static ParticleSettings DamageSmoke((int Width, int Height) cells) => Smoke() with
    {
        Rate = 20,
        Shape = EmitterShape.Box(cells.Width * 0.5f, cells.Height * 0.5f),
        Speed = (0.8f, 1.6f),
        Lifetime = (0.6f, 1.2f),
        Size = (0.4f, 0.85f),
        StartColor = new((0, Color.Hex("#4A5872")), (1, Color.Hex("#8592AF"))),
        InheritedVelocity = 0.8f,
    };

    /// <summary>Lightning over a part that won't last much longer.</summary>
    public static ParticleSettings Lightning((int Width, int Height) cells) => new()
    {
        Sprites = [Art("bolt")],
        Rate = 5,
        Shape = EmitterShape.Box(cells.Width * 0.7f, cells.Height * 0.7f),
        Lifetime = (0.07f, 0.16f),
        Size = (0.4f, 0.75f),
        Rotation = (0, 360),
        MovesWithObject = true,
    };

    /// <param name="size">Of what goes up, in metres.</param>
    public static ParticleSettings ExplosionFlash(float size) => new()
    {
        Sprites = [Art("bonk")],
        Bursts = [new(1)],
        Duration = 0.1f,
        Lifetime = 0.22f,
        Size = 1.3f + size * 0.7f,
        SizeOverLife = Curve.Smooth((0, 0.4f), (0.35f, 1), (1, 0)),
        Rotation = (0, 360),
    };

    public static ParticleSettings ExplosionFire(float size) => Cloud(Color.Hex("#E8452C"), Color.Hex("#FF8A1F"), Color.Hex("#FFE27A")) with
    {
        Bursts = [new((int)(7 + size * 4))],
        Duration = 0.1f,
        Shape = EmitterShape.Circle(size * 0.35f),
        Speed = (1, 5.5f),
        Drag = 5,
        Lifetime = (0.25f, 0.55f),
        Size = (0.35f, 0.8f),
    };

    public static ParticleSettings ExplosionSmoke(float size) => Cloud(Color.Hex("#3A4460"), Color.Hex("#66788F")) with
    {
        Bursts = [new((int)(4 + size * 3), After: 0.08f)],
        Duration = 0.2f,
        Shape = EmitterShape.Circle(size * 0.4f),
        Speed = (0.6f, 2.4f),
        Drag = 2,
        Gravity = -2,
        Lifetime = (0.6f, 1.2f),
        Size = (0.4f, 0.85f),
    };

    /// <summary>Fire of a battery that was torn out.</summary>
    public static ParticleSettings BatteryFire() => Smoke() with
    {
        Rate = 18,
        Duration = 5,
        StartColor = new((0, Color.Hex("#232B45")), (1, Color.Hex("#5F6C8B"))),
        Size = (0.45f, 0.95f),
    };

    /// <summary>Where acid eats into a part.</summary>
    public static ParticleSettings AcidSmoke((int Width, int Height) cells) => Smoke() with
    {
        Shape = EmitterShape.Box(cells.Width * 0.7f, cells.Height * 0.4f),
        StartColor = new((0, Color.Hex("#73A02B")), (1, Color.Hex("#D9F78F"))),
        Size = (0.2f, 0.5f),
    };

    /// <summary>Splinters of something hard that was hit.</summary>
    public static ParticleSettings Chips(params string[] colors) => new()
    {
        Sprites = [Art("chip")],
        Shape = EmitterShape.Cone(direction: 90, angle: 200),
        Speed = (2, 8),
        Lifetime = (0.4f, 0.9f),
        Size = (0.1f, 0.28f),
        SizeOverLife = Curve.Linear((0, 1), (0.7f, 0.9f), (1, 0)),
        StartColor = OneOf(colors),
        Rotation = (0, 360),
        Spin = (-720, 720),
        Gravity = 12,
    };

    /// <summary>Drops that fly off a frightened head.</summary>
    public static ParticleSettings Sweat() => new()
    {
        Sprites = [Art("sweat")],
        Rate = 9,
        Shape = EmitterShape.Cone(direction: 90, angle: 130, radius: 0.22f),
        Speed = (1.6f, 2.6f),
        Lifetime = (0.35f, 0.6f),
        Size = (0.14f, 0.24f),
        SizeOverLife = Curve.Linear((0, 0.5f), (0.2f, 1), (0.7f, 1), (1, 0)),
        Gravity = 6,
        InheritedVelocity = 0.8f,
        FacesAhead = true,
    };

    /// <summary>Big stars and bits of clockwork that fly off a head.</summary>
    public static ParticleSettings Knock() => new()
    {
        Sprites = [Art("star"), Art("cog"), Art("coil")],
        Bursts = [new(14)],
        Duration = 0.1f,
        Shape = EmitterShape.Cone(direction: 90, angle: 200, radius: 0.2f),
        Speed = (2.5f, 6.5f),
        Lifetime = (0.6f, 1.3f),
        Size = (0.14f, 0.34f),
        SizeOverLife = Curve.Linear((0, 0.5f), (0.1f, 1), (0.75f, 1), (1, 0)),
        Rotation = (0, 360),
        Spin = (-360, 360),
        Gravity = 9,
        Drag = 0.6f,
    };

    /// <summary>What wheels throw up and what falls down again.</summary>
    static ParticleSettings Bits(string picture, string[] colors) => new()
    {
        Sprites = [Art(picture)],
        Shape = Thrown,
        Lifetime = (0.3f, 0.65f),
        SizeOverLife = Curve.Linear((0, 0.6f), (0.15f, 1), (0.8f, 1), (1, 0.4f)),
        Rotation = (0, 360),
        Spin = (-500, 500),
        StartColor = OneOf(colors),
        Gravity = 14,
        SortingLayer = DrawOrder.Decor,
        SortingOrder = BeforePlants,
    };

    static ParticleSettings Cloud(params Color[] colors) => new()
    {
        Sprites = [Art("puff#ball")],
        Backing = Art("puff#back"),
        SizeOverLife = Puff,
        StartColor = new([.. colors.Select((color, index) => ((float)index, color))]),
    };

    /// <summary>Bands of plain colour, for particles that take their colour from a random place.</summary>
    static Gradient OneOf(params string[] colors) => new([.. colors.SelectMany((color, index) => new[]
    {
        ((float)index / colors.Length, Color.Hex(color)), ((index + 1f) / colors.Length, Color.Hex(color)),
    })]);

    static Sprite Art(string name) => App.Assets.Sprite("effects/" + name);
}
