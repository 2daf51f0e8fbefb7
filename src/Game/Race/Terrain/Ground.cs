using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The ground of a track or a chunk: a fixed surface to drive on with its picture, and what is put on it.</summary>
public sealed class Ground(GroundPicture picture) : Component
{
    readonly List<(float From, float To)> taken =
        [.. picture.Pieces.Select(piece => piece.Patch).OfType<Patch>().Select(patch => (patch.From, patch.To))];
    readonly List<(SceneObject, float)> things = [];
    SceneObject soil = null!;

    /// <param name="heights">The surface's corners from left to right, in metres.</param>
    public Ground(Planet planet, Vector2[] heights) : this(new(planet, new(heights))) { }

    public Surface Surface => picture.Surface;

    public Planet Planet => picture.Planet;

    /// <summary>What is to wake up before the rover, each with its left edge.</summary>
    public IReadOnlyList<(SceneObject Object, float Left)> Things => things;

    /// <summary>Gives a thing an object of its own, which wakes up before the rover and is reset for each race.</summary>
    /// <param name="reach">Metres from its place to its left and its right edge.</param>
    public T Put<T>(T thing, Vector2 place, float reach) where T : Component => Put(thing, place, place.X - reach, place.X + reach);

    /// <summary>Gives a thing whose place isn't its middle an object of its own.</summary>
    public T Put<T>(T thing, Vector2 place, float left, float right) where T : Component
    {
        new SceneObject(thing.GetType().Name, Object) { LocalPosition = place }.Add(thing);
        Keep(thing.Object, left, right);
        return thing;
    }

    /// <summary>Adds the start platform. It is always there, as the garage and the waiting rover stand on it.</summary>
    public void AddStart()
    {
        new SceneObject("Start", Object) { LocalPosition = new(0, Surface.HeightAt(0)) }.Add<StartObstacle>();
        Reserve(StartObstacle.Left, StartObstacle.Right);
    }

    public SceneObject AddFinish(float x) => Put(new FinishObst(), new(x, Surface.HeightAt(x)), FinishObst.HalfWidth).Object;

    /// <param name="place">A point of the pool's surface.</param>
    public void AddPool(Vector2 place, Fluid fluid)
    {
        var (left, right) = Surface.ShoresAround(place);
        Keep(FluidObject.Fill(Object, Surface, place, fluid).Object, left, right);
    }

    /// <summary>Makes a slot of the surface deadly.</summary>
    /// <param name="depth">Below the lower rim.</param>
    public void AddChasm(Vector2 leftRim, Vector2 rightRim, float depth)
    {
        new SceneObject("Chasm", Object).Add(new Chasm(Planet, leftRim, rightRim, depth));
        Reserve(leftRim.X - 1, rightRim.X + 1);
    }

    /// <param name="underside">Its corners from left to right.</param>
    public void AddCeiling(Vector2[] underside, Lining? lining = null) =>
        new SceneObject("Ceiling", Object).Add(Rock.Ceiling(Planet, underside, lining));

    /// <param name="top">Its corners from left to right.</param>
    public void AddIsland(Vector2[] top, float thickness, Lining? lining = null) =>
        new SceneObject("Island", Object).Add(Rock.Island(Planet, top, thickness, lining));

    /// <summary>Keeps decorations away from where something stands.</summary>
    public void Reserve(float from, float to) => taken.Add((from, to));

    /// <summary>Lets the planet's plants and stones grow wherever there is room; the same seed gives the same picture.</summary>
    public void Decorate(int seed) => new Decorations(this, Planet, seed).Grow();

    /// <summary>Whether nothing is reserved between two places.</summary>
    internal bool IsFree(float from, float to)
    {
        foreach (var stretch in taken)
            if (stretch.From < to && from < stretch.To) return false;
        return true;
    }

    /// <summary>Adds a picture that stands on the surface.</summary>
    internal SpriteRenderer Plant(string picture, float x, string layer = DrawOrder.Decor, int order = 0)
    {
        var thing = new SceneObject(picture[(picture.LastIndexOf('/') + 1)..], Object) { LocalPosition = new(x, Surface.HeightAt(x)) };
        var renderer = thing.Add<SpriteRenderer>();
        renderer.Sprite = App.Assets.Sprite(picture, detail: Planet.Detail);
        renderer.SortingLayer = layer;
        renderer.SortingOrder = order;
        return renderer;
    }

    protected override void OnCreated()
    {
        Object.Layer = Planet.GroundLayer;
        var pieces = picture.Pieces;
        // Each piece knows how the ground goes on, at the ends as a level neighbour would, so that no wheel feels a seam.
        foreach (var (index, (line, patch)) in pieces.Index())
        {
            var collider = Object.Add(new ChainCollider
            {
                Points = line, Material = patch?.Feel ?? Planet.Ground,
                Before = index > 0 ? pieces[index - 1].Line[^2] : line[0] - Vector2.UnitX,
                After = index < pieces.Count - 1 ? pieces[index + 1].Line[1] : line[^1] + Vector2.UnitX,
            });
            if (patch?.Material == PatchMaterial.Caps) SpringyCaps.GrowOn(collider);
        }
        soil = picture.AddTo(Object);
        Object.ShowGroundOnMinimap(Surface.Points);
    }

    /// <summary>Lets the soil's pattern go on from the neighbour's, wherever a chunk was laid.</summary>
    protected override void OnStart()
    {
        foreach (var mesh in soil.GetAll<MeshRenderer>())
            mesh.TextureOffset = new(Object.Position.X * Sprite.UnitsPerMetre / mesh.Sprite!.Size.X % 1, 0);
    }

    void Keep(SceneObject thing, float left, float right)
    {
        things.Add((thing, left));
        Reserve(left, right);
    }
}
