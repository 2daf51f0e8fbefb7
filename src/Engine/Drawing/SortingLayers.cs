namespace Dunetrekka.Engine;

/// <summary>The named layers of the world's picture, from back to front. The game names its own when it starts.</summary>
public sealed class SortingLayers
{
    public const string Default = "Default";

    readonly List<string> names = [Default];

    public IReadOnlyList<string> Names => names;

    /// <summary>Lights reach up to this layer; later ones show their own colours. None lights all.</summary>
    public string? LastLit { get; set; }

    /// <summary>A layer that is drawn over the interface, and unlit: for what the pointer carries across both.</summary>
    public string? OverInterface { get; set; }

    /// <summary>Sets all layers from back to front, before anything is drawn; <see cref="Default"/> must be among them.</summary>
    public void Set(params string[] backToFront)
    {
        if (!backToFront.Contains(Default)) throw new ArgumentException($"\"{Default}\" is missing.", nameof(backToFront));
        names.Clear();
        names.AddRange(backToFront);
    }

    public int IndexOf(string name)
    {
        var index = names.IndexOf(name);
        return index >= 0 ? index : throw new ArgumentException($"There is no sorting layer \"{name}\".");
    }
}
