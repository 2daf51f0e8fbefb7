namespace Dunetrekka.Engine;

/// <summary>A component that draws itself into the world.</summary>
public abstract class Renderer : Sorted
{
    public Color Color { get; set; } = Color.White;

    public Effects Effects { get; set; }

    /// <summary>What draws it; without one the ordinary sprite shader does.</summary>
    public Shader? Shader { get; set; }

    /// <summary>How the renderer takes part in the shape mask of the number <see cref="Mask"/>.</summary>
    public StencilUse Stencil { get; set; }

    public byte Mask { get; set; }

    /// <summary>Seen only by a camera that shows nothing but its layer, such as that of a map.</summary>
    public bool IsExclusive { get; init; }

    /// <summary>Keeps to its own sorting layer within a <see cref="SortingGroup"/>.</summary>
    public bool IsUngrouped { get; init; }

    /// <summary>What the renderer may cover, for culling and for game code that asks how big it is.</summary>
    public abstract Bounds WorldBounds { get; }

    /// <summary>Adds the renderer's pieces; called only while the camera can see its bounds.</summary>
    public abstract void Draw(DrawList list, in DrawState place);

    internal sealed override bool IsOn(uint layers) =>
        IsExclusive ? layers == LayerMask.Of(Object.Layer) : layers.Includes(Object.Layer);

    internal override void Show(DrawList list, in Eye eye)
    {
        if (!IsOn(eye.Layers)) return;
        try
        {
            if (eye.Sees(this, WorldBounds)) Draw(list, new(null, Layer, SortingOrder, Shader, null, Stencil, Mask));
        }
        catch (Exception error) { Report(error); }
    }
}
