namespace Dunetrekka.Engine;

/// <summary>What decides whether a camera sees something.</summary>
readonly record struct Eye(Bounds View, uint Layers)
{
    public bool Sees(Component thing, Bounds bounds) => Layers.Includes(thing.Object.Layer) && View.Overlaps(bounds);
}
