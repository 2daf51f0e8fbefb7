using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Gathers what the cameras see and the canvases show, and hands it to the graphics card.</summary>
public sealed class Drawing
{
    readonly DrawList list = new();
    readonly List<Sorted> renderers = [], onLayers = [];
    readonly List<SortingGroup> groups = [];
    readonly List<Camera> cameras = [];
    string? captureFile;
    bool groupsChanged;
    uint? listedLayers;

    public SortingLayers SortingLayers { get; } = new();

    public IReadOnlyList<Camera> Cameras => cameras;

    internal Lights Lights { get; } = new();

    /// <summary>Writes the next finished picture as a PNG file.</summary>
    public void Capture(string file) => captureFile = file;

    internal void Add(Sorted renderer)
    {
        renderers.Add(renderer);
        if (renderer is not SortingGroup group) return;
        groups.Add(group);
        groupsChanged = true;
    }

    internal void Remove(Sorted renderer)
    {
        renderers.Remove(renderer);
        if (renderer is not SortingGroup group) return;
        groups.Remove(group);
        group.Release();
        groupsChanged = true;
    }

    internal void Add(Camera camera) => cameras.Add(camera);

    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal void Draw()
    {
        App.Platform.Show(Gather(), captureFile);
        captureFile = null;
    }

    /// <summary>Lists all that the picture shows, pass by pass.</summary>
    internal DrawList Gather()
    {
        list.Clear();
        onLayers.Clear();
        listedLayers = null;
        Regroup();
        cameras.Sort(static (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Serial.CompareTo(b.Serial));
        var topLayer = SortingLayers.OverInterface is { } name ? SortingLayers.IndexOf(name) : -1;

        // The interface is listed first, as it may hide the world.
        var isWorldHidden = App.Interface.Draw(list);
        list.Regroup();
        var screen = App.Screen.Size;
        list.EndPass(Matrix3x2.CreateScale(2 / screen.X, 2 / screen.Y) * Matrix3x2.CreateTranslation(-1, -1), screen);
        var hasTop = isWorldHidden && topLayer >= 0;
        foreach (var camera in cameras)
            if (!isWorldHidden || camera.Target is not null) hasTop |= Gather(camera, topLayer);
        list.Passes.Add(list.Passes[0]);
        list.Passes.RemoveAt(0);
        if (hasTop) GatherOverInterface(topLayer);
        return list;
    }

    /// <returns>Whether something was left for the layer over the interface.</returns>
    bool Gather(Camera camera, int topLayer)
    {
        var hasTop = false;
        var eye = new Eye(list.View = camera.View, camera.CullingMask);
        var light = Lights.Draw(list, camera, eye);
        foreach (var renderer in camera.Target is null ? renderers : On(eye.Layers))
        {
            if (renderer.Group is not null) continue;
            if (renderer.Layer == topLayer) hasTop = true;
            else renderer.Show(list, eye);
        }
        if (light is not null) Lights.Lay(list, light, camera);
        list.EndPass(camera.ToClip, camera.PixelSize, camera.Target, camera.Background);
        return hasTop;
    }

    void GatherOverInterface(int layer)
    {
        foreach (var camera in cameras)
        {
            if (camera.Target is not null) continue;
            var eye = new Eye(list.View = camera.View, camera.CullingMask);
            foreach (var renderer in renderers)
                if (renderer.Group is null && renderer.Layer == layer) renderer.Show(list, eye);
            list.EndPass(camera.ToClip, camera.PixelSize);
        }
    }

    /// <summary>Many small cameras in a row may look for the same few things.</summary>
    List<Sorted> On(uint layers)
    {
        if (layers == listedLayers) return onLayers;
        listedLayers = layers;
        onLayers.Clear();
        foreach (var renderer in renderers)
            if (renderer.Group is null && renderer.IsOn(layers)) onLayers.Add(renderer);
        return onLayers;
    }

    /// <summary>Brings the sorting groups up to date when something below one of them came or went.</summary>
    void Regroup()
    {
        foreach (var group in groups) groupsChanged |= group.HasChanged;
        if (!groupsChanged) return;
        foreach (var group in groups) group.Release();
        foreach (var group in groups) group.Gather();
        groupsChanged = false;
    }
}
