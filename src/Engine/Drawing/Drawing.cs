namespace Dunetrekka.Engine;

/// <summary>Gathers what the cameras see and the canvases show, and hands it to the graphics card.</summary>
public sealed class Drawing
{
    readonly List<Renderer> renderers = [];
    readonly List<Camera> cameras = [];

    public SortingLayers SortingLayers { get; } = new();

    public IReadOnlyList<Camera> Cameras => cameras;

    internal void Add(Renderer renderer) => renderers.Add(renderer);

    internal void Remove(Renderer renderer) => renderers.Remove(renderer);

    internal void Add(Camera camera) => cameras.Add(camera);

    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal void Draw() { }
}
