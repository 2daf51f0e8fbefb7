namespace Dunetrekka.Engine;

/// <summary>A component that draws itself into the world.</summary>
public abstract class Renderer : Component
{
    /// <summary>Name from <see cref="SortingLayers"/>; later layers are drawn over earlier ones.</summary>
    public string SortingLayer { get; set; } = SortingLayers.Default;

    public int SortingOrder { get; set; }

    public Color Color { get; set; } = Color.White;

    public Effects Effects { get; set; }

    /// <summary>What the renderer may cover, for culling and for game code that asks how big it is.</summary>
    public abstract Bounds WorldBounds { get; }

    /// <summary>Adds the renderer's pieces; called only while the camera can see its bounds.</summary>
    public abstract void Draw(DrawList list, in DrawState place);

    internal DrawState Place => new(null, App.Drawing.SortingLayers.IndexOf(SortingLayer), SortingOrder);

    protected override void OnEnabled() => App.Drawing.Add(this);

    protected override void OnDisabled() => App.Drawing.Remove(this);
}
