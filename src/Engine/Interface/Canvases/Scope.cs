using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>What canvas, group, clip area and mask of an object mean for it and everything below it.</summary>
sealed class Scope(SceneObject item, Scope? parent, byte ownMask)
{
    readonly Canvas? canvas = item.Get<Canvas>();
    readonly Group? group = item.Get<Group>();
    readonly ClipArea? clipArea = item.Get<ClipArea>();
    readonly Mask? mask = item.Get<Mask>();
    bool catchesPointer;

    public int Order { get; } =
        item.Get<Canvas>() is { } own && (parent is null || own.OverridesSorting) ? own.SortingOrder : parent?.Order ?? 0;

    public float Alpha { get; private set; }

    public Bounds? Clip { get; private set; }

    /// <summary>The part of the screen in which anything can show.</summary>
    public Bounds Visible { get; private set; }

    /// <summary>Whether there is a shape mask, be it at work or not.</summary>
    public bool IsMasked { get; } = ownMask != 0 || parent is { IsMasked: true };

    /// <summary>Number of the shape mask, 0 for none.</summary>
    public byte Mask { get; private set; }

    public static bool IsNeededFor(SceneObject item)
    {
        foreach (var component in item.ComponentSpan)
            if (component is Canvas or Group or ClipArea or Engine.Mask) return true;
        return false;
    }

    /// <summary>Scopes are refreshed from the top of the tree down.</summary>
    public void Refresh(Bounds screen)
    {
        Alpha = parent?.Alpha ?? 1;
        Clip = parent?.Clip;
        Visible = parent?.Visible ?? screen;
        Mask = parent?.Mask ?? 0;
        catchesPointer = parent?.catchesPointer ?? true;

        if (canvas is not null) catchesPointer &= canvas.CatchesPointer;
        if (group is { IsRunning: true })
        {
            Alpha *= group.Alpha;
            catchesPointer &= group.CatchesPointer;
        }
        if (clipArea is { IsRunning: true } && item.Rect is { } rect)
        {
            var area = rect.WorldArea;
            Clip = Clip?.Intersect(area) ?? area;
            Visible = Visible.Intersect(area);
        }
        if (mask is { IsRunning: true }) Mask = ownMask;
    }

    public bool LetsThrough(Vector2 point) => catchesPointer && (Clip?.Contains(point) ?? true) && IsInsideMasks(point);

    bool IsInsideMasks(Vector2 point) =>
        (mask is not { IsRunning: true } || item.Rect is not { } rect || rect.Contains(point)) && (parent?.IsInsideMasks(point) ?? true);
}
