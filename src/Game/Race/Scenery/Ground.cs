using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The ground of a track: a fixed surface to drive on, with its picture.</summary>
public sealed class Ground(GroundPicture picture) : Component
{
    readonly List<(float From, float To)> taken = [];

    /// <param name="heights">The surface's corners from left to right, in metres.</param>
    public Ground(Planet planet, Vector2[] heights) : this(new(planet, new(heights))) { }

    public Surface Surface => picture.Surface;

    protected override void OnCreated()
    {
        Object.Add(new ChainCollider { Points = Surface.Points, Material = picture.Planet.Ground });
        picture.AddTo(Object);
    }

    /// <summary>Keeps decorations away from where something stands.</summary>
    public void Reserve(float from, float to) => taken.Add((from, to));

    /// <summary>Lets the planet's plants and stones grow wherever there is room; the same seed gives the same picture.</summary>
    public void Decorate(int seed) => new Decorations(this, picture.Planet, seed).Grow();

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
        (renderer.Sprite, renderer.SortingLayer, renderer.SortingOrder) = (App.Assets.Sprite(picture, detail: Planet.Detail), layer, order);
        return renderer;
    }
}
