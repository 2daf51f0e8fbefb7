namespace Dunetrekka.Engine;

/// <summary>Something with a place of its own among the layers of the world's picture.</summary>
public abstract class Sorted : Component
{
    int layer = App.Drawing.SortingLayers.IndexOf(SortingLayers.Default);

    /// <summary>Name from <see cref="SortingLayers"/>; later layers are drawn over earlier ones.</summary>
    public string SortingLayer
    {
        get => App.Drawing.SortingLayers.Names[layer];
        set => layer = App.Drawing.SortingLayers.IndexOf(value);
    }

    public int SortingOrder { get; set; }

    internal SortingGroup? Group { get; set; }

    internal int Layer => layer;

    /// <summary>Whether a camera with this culling mask may see something of it.</summary>
    internal abstract bool IsOn(uint layers);

    /// <summary>Adds whatever the camera can see of it.</summary>
    internal abstract void Show(DrawList list, in Eye eye);

    protected override void OnEnabled() => App.Drawing.Add(this);

    protected override void OnDisabled() => App.Drawing.Remove(this);
}
