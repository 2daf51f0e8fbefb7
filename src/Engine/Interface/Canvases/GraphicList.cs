using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>The graphics below some canvases from back to front, listed anew only when their trees have changed.</summary>
sealed class GraphicList
{
    readonly record struct Entry(Graphic Graphic, Scope Scope, Component? MaskShape, int Place);

    readonly List<Entry> entries = [];
    readonly List<Scope> scopes = [];
    int treeVersion;
    byte maskCount;
    bool changed = true;

    public void MarkChanged() => changed = true;

    /// <summary>Brings the list up to date, and what groups, clips and masks mean for it.</summary>
    public void Refresh(List<Canvas> canvases, Bounds screen)
    {
        var version = 0;
        foreach (var canvas in canvases) version += canvas.Object.TreeVersion;
        if (changed || version != treeVersion)
        {
            entries.Clear();
            scopes.Clear();
            maskCount = 0;
            foreach (var canvas in canvases)
                if (canvas.IsRoot) List(canvas.Object, null);
            entries.Sort(static (a, b) =>
                a.Scope.Order != b.Scope.Order ? a.Scope.Order.CompareTo(b.Scope.Order) : a.Place.CompareTo(b.Place));
            (changed, treeVersion) = (false, version);
        }
        foreach (var scope in scopes) scope.Refresh(screen);
    }

    public void Draw(DrawList list, in DrawState place)
    {
        foreach (var entry in entries)
        {
            if (!entry.Graphic.IsRunning) continue;
            try { Draw(entry, list, place); }
            catch (Exception error) { entry.Graphic.Report(error); }
        }
    }

    public void HitsAt(Vector2 point, List<Graphic> hits)
    {
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            var (graphic, scope) = (entries[i].Graphic, entries[i].Scope);
            if (graphic.IsRunning && graphic.CatchesPointer && scope.LetsThrough(point) && graphic.Rect.Contains(point)) hits.Add(graphic);
        }
    }

    static void Draw(in Entry entry, DrawList list, in DrawState place)
    {
        var (graphic, scope, maskShape, _) = entry;
        var color = graphic.Color * graphic.Tint;
        color = color.WithAlpha(color.A * scope.Alpha);
        if (color.A <= 0 || !graphic.DrawnArea.Transform(graphic.Object.ToWorld).Overlaps(scope.Visible)) return;

        var shapesMask = maskShape is { IsRunning: true } and not MaskChild { IsAffectingParentMask: false };
        var stencil = scope.Mask == 0 ? StencilUse.None : shapesMask ? StencilUse.Write : StencilUse.Test;
        graphic.Draw(list, place with { Shader = graphic.Shader, Clip = scope.Clip, Stencil = stencil, Mask = scope.Mask }, color);
    }

    void List(SceneObject item, Scope? scope)
    {
        if (!item.ActiveInTree) return;
        if (Scope.IsNeededFor(item))
        {
            scope = new(item, scope, ownMask: item.Get<Mask>() is null ? (byte)0 : ++maskCount);
            scopes.Add(scope);
        }
        if (item.Get<Canvas>() is { IsRunning: false }) return;

        for (var i = 0; i < item.Components.Count; i++)
            if (item.Components[i] is Graphic graphic)
                entries.Add(new(graphic, scope!, item.Get<Mask>() ?? (Component?)item.Get<MaskChild>(), entries.Count));
        for (var i = 0; i < item.Children.Count; i++) List(item.Children[i], scope);
    }
}
