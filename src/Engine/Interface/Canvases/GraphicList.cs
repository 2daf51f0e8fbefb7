using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>The graphics below some canvases from back to front, listed anew only when their trees have changed.</summary>
sealed class GraphicList
{
    readonly record struct Entry(Graphic Graphic, Scope Scope, Component? MaskShape, int Place)
    {
        public Color Color
        {
            get
            {
                var color = Graphic.Color * Graphic.Tint;
                return color with { A = color.A * Scope.Alpha };
            }
        }
    }

    readonly List<Entry> entries = [];
    readonly List<Scope> scopes = [];
    readonly Covers covers = new();
    int treeVersion;
    byte maskCount;
    bool changed = true, isInOrder;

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
            isInOrder = true;
            foreach (var canvas in canvases)
                if (canvas.IsRoot) List(canvas.Object, null);
            if (!isInOrder)
                entries.Sort(static (a, b) =>
                    a.Scope.Order != b.Scope.Order ? a.Scope.Order.CompareTo(b.Scope.Order) : a.Place.CompareTo(b.Place));
            changed = false;
            treeVersion = version;
        }
        foreach (var scope in scopes) scope.Refresh(screen);
    }

    /// <returns>Whether they hide all that lies behind them.</returns>
    public bool Draw(DrawList list, Bounds screen)
    {
        list.View = screen;
        FindCovers(screen);
        for (var i = 0; i < entries.Count; i++)
        {
            if (!entries[i].Graphic.IsRunning || entries[i].Scope.Alpha <= 0) continue;
            try { Draw(i, list); }
            catch (Exception error) { entries[i].Graphic.Report(error); }
        }
        return covers.FillScreen;
    }

    public void HitsAt(Vector2 point, List<Graphic> hits)
    {
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            var graphic = entries[i].Graphic;
            var scope = entries[i].Scope;
            if (graphic.IsRunning && graphic.CatchesPointer && scope.LetsThrough(point) && graphic.Rect.Contains(point)) hits.Add(graphic);
        }
    }

    void FindCovers(Bounds screen)
    {
        covers.Clear(screen);
        for (var i = entries.Count - 1; i >= 0 && !covers.FillScreen; i--)
        {
            var graphic = entries[i].Graphic;
            var scope = entries[i].Scope;
            if (!graphic.IsRunning || scope.Alpha < 1 || graphic.SolidArea is not { } solid) continue;
            var isOpaque = entries[i].Color.A >= 1 && graphic.Shader is null && !graphic.Effects.Any && scope.Mask == 0;
            if (isOpaque && graphic.Object.ToWorld is { M12: 0, M21: 0 } toWorld) covers.Add(solid.Transform(toWorld).Intersect(scope.Visible), i);
        }
    }

    void Draw(int index, DrawList list)
    {
        var (graphic, scope, maskShape, _) = entries[index];
        var color = entries[index].Color;
        if (color.A <= 0) return;
        var area = graphic.DrawnArea.Transform(graphic.Object.ToWorld);
        if (!area.Overlaps(scope.Visible)) return;

        var shapesMask = maskShape is { IsRunning: true } and not MaskChild { IsAffectingParentMask: false };
        var stencil = scope.Mask == 0 ? StencilUse.None : shapesMask ? StencilUse.Write : StencilUse.Test;
        var mayHide = stencil != StencilUse.Write;
        if (mayHide && covers.Hide(area.Intersect(scope.Visible), index)) return;

        var pieces = list.PieceCount;
        graphic.Draw(list, new(null, Shader: graphic.Shader, Clip: scope.Clip, Stencil: stencil, Mask: scope.Mask), color);
        if (mayHide && list.PieceCount > pieces && covers.IsLarge(area)) list.CutOut(covers.Before(index));
    }

    void List(SceneObject item, Scope? scope)
    {
        if (!item.ActiveInTree) return;
        if (Scope.IsNeededFor(item))
        {
            scope = new(item, scope, ownMask: item.Get<Mask>() is null ? (byte)0 : ++maskCount);
            scopes.Add(scope);
            if (item.Get<Canvas>() is { IsRunning: false }) return;
        }

        foreach (var component in item.ComponentSpan)
            if (component is Graphic graphic) Add(graphic, scope!);
        foreach (var child in item.ChildSpan) List(child, scope);
    }

    void Add(Graphic graphic, Scope scope)
    {
        var maskShape = scope.IsMasked ? graphic.Object.Get<Mask>() ?? (Component?)graphic.Object.Get<MaskChild>() : null;
        isInOrder &= entries.Count == 0 || scope.Order >= entries[^1].Scope.Order;
        entries.Add(new(graphic, scope, maskShape, entries.Count));
    }
}
