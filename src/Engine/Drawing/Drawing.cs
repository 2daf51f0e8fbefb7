using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Gathers what the cameras see and the canvases show, and hands it to the graphics card.</summary>
public sealed class Drawing
{
    readonly DrawList list = new();
    readonly List<Renderer> renderers = [];
    readonly List<Camera> cameras = [];
    string? captureFile;

    public SortingLayers SortingLayers { get; } = new();

    public IReadOnlyList<Camera> Cameras => cameras;

    /// <summary>Writes the next finished picture as a PNG file.</summary>
    public void Capture(string file) => captureFile = file;

    internal void Add(Renderer renderer) => renderers.Add(renderer);

    internal void Remove(Renderer renderer) => renderers.Remove(renderer);

    internal void Add(Camera camera) => cameras.Add(camera);

    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal void Draw()
    {
        list.Clear();
        cameras.Sort(static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Serial.CompareTo(b.Serial));
        foreach (var camera in cameras) Draw(camera);

        App.Interface.Draw(list);
        var screen = App.Screen.Size;
        list.EndPass(Matrix3x2.CreateScale(2 / screen.X, 2 / screen.Y) * Matrix3x2.CreateTranslation(-1, -1), screen);
        App.Platform.Show(list, captureFile);
        captureFile = null;
    }

    void Draw(Camera camera)
    {
        var view = camera.View;
        foreach (var renderer in renderers)
        {
            if ((camera.CullingMask >> renderer.Object.Layer & 1) == 0 || !renderer.WorldBounds.Overlaps(view)) continue;
            try { renderer.Draw(list, renderer.Place); }
            catch (Exception error) { renderer.Report(error); }
        }
        var background = camera.Background.A > 0 || camera.Target is not null ? camera.Background : (Color?)null;
        list.EndPass(camera.ToClip, camera.PixelSize, camera.Target, background);
    }
}
