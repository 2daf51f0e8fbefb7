using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// The picture of a pool: its body behind the ground, from which parts take their stains, and a veil before the rover that ends
/// on the pool's floor.
/// </summary>
sealed class FluidWaves(Fluid fluid, float width, Surface floor) : Component, IBeforeDraw
{
    const float ColumnsPerMetre = 4, WaveLength = 3;

    /// <summary>Metres of the veil's pattern: its length, and the height of the crest that is its upper half.</summary>
    const float PatternLength = 4, Crest = 0.5f;

    /// <summary>Metres, while nothing is in the pool and while something is.</summary>
    const float CalmAmplitude = 0.03f, FilledAmplitude = 0.07f, CalmNoise = 0.04f, FilledNoise = 0.12f;

    /// <summary>Metres a second at which amplitude and noise change.</summary>
    const float FillChange = 0.1f;

    /// <summary>A splash: its height and width in metres, and its seconds.</summary>
    const float SplashStrength = 0.25f, SplashWidth = 4, SplashDuration = 0.8f;

    /// <summary>Seconds in which the pattern drifts by its length: at rest, and at least.</summary>
    const float IdleDrift = 36, QuickestDrift = 2;

    /// <summary>Metres beside the screen in which it still moves, as the camera may move after it.</summary>
    const float ViewMargin = 2;

    static readonly Curve splashDecay = Curve.Smooth((0, 1), (1, 0)), splashRise = Curve.Smooth((0, 0), (0.15f, 1));

    readonly int columns = (int)MathF.Round(width * ColumnsPerMetre) + 1;
    float[] bottoms = [];
    Vector2[] bodyPoints = [], crestPoints = [], deepPoints = [];
    MeshRenderer body = null!, crest = null!, deep = null!;
    float amplitude = CalmAmplitude, noise = CalmNoise, splashTime = SplashDuration, splashPlace, drift = IdleDrift;

    /// <summary>Whether something is in the pool, which makes it restless.</summary>
    public bool IsFilled { get; set; }

    public bool IsSplashing => splashTime < SplashDuration;

    /// <param name="place">Metres from the left shore.</param>
    public void Splash(float place)
    {
        splashTime = 0;
        splashPlace = place;
    }

    /// <summary>Takes the surface along with something that goes through it at so many metres a second.</summary>
    public void Push(float speed) => drift = MathF.Max(IdleDrift - MathF.Abs(3 * speed), QuickestDrift) * (speed >= 0 ? -1 : 1);

    public void BeforeDraw()
    {
        var seconds = App.Time.Delta;
        var change = seconds * (IsFilled ? FillChange : -FillChange);
        splashTime = MathF.Min(splashTime + seconds, SplashDuration);
        amplitude = Math.Clamp(amplitude + change, CalmAmplitude, FilledAmplitude);
        noise = Math.Clamp(noise + change, CalmNoise, FilledNoise);
        var share = seconds / float.Lerp(drift, MathF.CopySign(IdleDrift, drift), splashTime / SplashDuration);
        crest.TextureOffset = deep.TextureOffset = new((crest.TextureOffset.X + share) % 1, 0);

        var cameras = App.Drawing.Cameras;
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].Target is null && cameras[i].View.Grow(ViewMargin) is var view)
                Shape(view.Min.X - Object.Position.X, view.Max.X - Object.Position.X);
    }

    protected override void OnCreated()
    {
        var corner = Object.LocalPosition;
        var tones = fluid.Tones;
        bottoms = [.. Enumerable.Range(0, columns).Select(i => floor.HeightAt(corner.X + OffShore(PlaceOf(i))) - corner.Y)];
        bodyPoints = new Vector2[columns * 2];
        crestPoints = new Vector2[columns * 2];
        deepPoints = new Vector2[columns * 2];

        var paint = new Palette(fluid.Material.Name) { ["#C6F0FF"] = tones.Light, ["#5CC8F2"] = tones.Base, ["#2F94CC"] = tones.Dark };
        var veil = new SceneObject("Veil", Object);
        var pattern = App.Assets.Pattern("world/objects/fluid", paint, Planet.Detail);
        body = Add(Object, new() { Color = Color.Hex(tones.Dark), SortingLayer = DrawOrder.Ground, SortingOrder = -10 }, 1, 0);
        // Not quite to the pattern's edges, where it would begin again.
        crest = Add(veil, new() { Sprite = pattern, SortingOrder = -1 }, 0.98f, 0.5f);
        deep = Add(veil, new() { Sprite = pattern, SortingOrder = -1 }, 0.5f, 0.02f);
        AddDark(veil);
        Shape(0, width);
    }

    /// <summary>Between two places, in metres from the left shore; the rest is not drawn.</summary>
    void Shape(float from, float to)
    {
        if (from > width || to < 0) return;
        for (var i = ColumnAt(from); i <= ColumnAt(to); i++)
        {
            var x = PlaceOf(i);
            var top = HeightAt(x);
            var middle = new Vector2(x, MathF.Max(top - Crest, bottoms[i]));
            (bodyPoints[i * 2], bodyPoints[i * 2 + 1]) = (new(x, top - 0.02f), new(x, 0));
            (crestPoints[i * 2], crestPoints[i * 2 + 1]) = (new(x, MathF.Max(top, bottoms[i])), middle);
            (deepPoints[i * 2], deepPoints[i * 2 + 1]) = (middle, new(x, bottoms[i]));
        }
        body.ShownCorners = crest.ShownCorners = deep.ShownCorners = (ColumnAt(from) * 2)..(ColumnAt(to) * 2 + 2);
        body.MovePoints(bodyPoints);
        crest.MovePoints(crestPoints);
        deep.MovePoints(deepPoints);
    }

    /// <summary>Darkens the depth. A ford stays clear, and what would drown the pilot looks it.</summary>
    void AddDark(SceneObject veil)
    {
        Vector2[] points = [.. bottoms.SelectMany((bottom, i) => new Vector2[] { new(PlaceOf(i), FluidObject.Depth), new(PlaceOf(i), bottom) })];
        Vector2[] shares = [.. points.Select(point => new Vector2(0.5f, float.Lerp(0.02f, 0.98f, point.Y / FluidObject.Depth)))];
        Strip.Add(veil, App.Assets.Pattern("world/objects/fluid_depth"), points, shares, SortingLayers.Default);
    }

    MeshRenderer Add(SceneObject to, MeshRenderer mesh, float upper, float lower)
    {
        var texturePoints = Enumerable.Range(0, columns * 2)
            .Select(i => new Vector2(PlaceOf(i / 2) / PatternLength, i % 2 == 0 ? upper : lower));
        mesh.SetShape(bodyPoints, [.. texturePoints], Strip.Triangles(columns * 2));
        return to.Add(mesh);
    }

    /// <summary>Right at an upright wall, the height could be that of its rim.</summary>
    float OffShore(float x)
    {
        const float FromWall = 0.01f;
        return Math.Clamp(x, FromWall, width - FromWall);
    }

    float PlaceOf(int column) => width * column / (columns - 1);

    int ColumnAt(float x) => (int)(Math.Clamp(x / width, 0, 1) * (columns - 1));

    float HeightAt(float x)
    {
        var time = App.Time.RealNow;
        var wave = (float)Math.Sin(Math.Tau / WaveLength * (x - fluid.WaveSpeed * time));
        var ripple = Noise.Perlin(x + 1.3f, FluidObject.Depth + (float)Math.Sin(time), isRough: true);
        // The ground goes on where the pool ends, so the waves must have died down there.
        var fromShore = MathF.Min(MathF.Min(x, width - x), 1);
        return FluidObject.Depth + (amplitude * wave + SplashWave(x) + noise * ripple) * fromShore;
    }

    float SplashWave(float x)
    {
        if (!IsSplashing) return 0;
        var share = splashTime / SplashDuration;
        var way = MathF.Abs(splashPlace - x);
        var phase = (splashPlace > x ? 170 : 0) + 2 * (8 * fluid.WaveSpeed * splashTime - way);
        return (1 - share) * SplashStrength * MathF.Sin(phase) * splashRise.At(share) * splashDecay.At(way / SplashWidth);
    }
}
