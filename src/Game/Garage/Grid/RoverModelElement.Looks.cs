using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How a part on the grid looks. Its picture may lag behind its place.</summary>
partial class RoverModelElement : IBeforeDraw
{
    /// <summary>Loose parts lie together behind the others, so that each look is drawn in one go.</summary>
    const int LooseOrder = -6, TurningOrder = 10, MarksOrder = 12, HologramOrder = -500;

    /// <summary>In seconds.</summary>
    const float ZoomTime = 0.05f, GlideTime = 0.06f;

    /// <summary>Degrees by which a part leans that is pushed out.</summary>
    const float Tilt = 9;

    readonly SceneObject picture;
    readonly SortingGroup sortingGroup, marks;
    Tween? zoom;
    Vector2 lag, push;
    float lean;
    bool isCrossing, disableHighlight, isDragged, isOnTop, isHologram;
    (Shader? Shader, float Alpha, float Flash) look = (null, 1, 0);

    /// <summary>The pictures; it grows while the part is held.</summary>
    public SceneObject ModelContainer { get; }

    public SceneObject? PilotContainer { get; }

    /// <summary>Holds the marks of the screws.</summary>
    public SceneObject ConnectionPointContainer { get; }

    public IReadOnlyList<Light> PartModelLights { get; }

    public List<SpriteRenderer> ModelSprites => ModelContainer.GetAllBelow<SpriteRenderer>(includeInactive: true);

    /// <summary>1 while the part overlaps another one, else 0.</summary>
    public int CrossingCount => isCrossing ? 1 : 0;

    /// <summary>Whether no way leads from it to the cockpit.</summary>
    public bool IsDisconnected { get; private set; }

    /// <summary>Transparent, and barred over parts that won't give way: a release would send it away.</summary>
    public bool IsUnwanted
    {
        get;
        set
        {
            field = value;
            SelectMaterial();
        }
    }

    /// <summary>Whether it keeps its place and its colours, although the held part covers it.</summary>
    public bool StandsFirm
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            SelectMaterial();
        }
    }

    /// <summary>Whether the marks of its screws are drawn over a held part.</summary>
    public bool HasMarksOnTop { set => marks.SortingLayer = value ? DrawOrder.ConstructorDnD : DrawOrder.Constructor; }

    /// <summary>How far its picture is pushed out of its place, in the world. A release of the held part would send it away.</summary>
    public Vector2 Push
    {
        get => push;
        set
        {
            if (value == push) return;
            push = value;
            SelectMaterial();
        }
    }

    /// <summary>How much it is brightened under the pointer, from 0 to 1.</summary>
    public float Highlight { get => look.Flash; set => Paint(look with { Flash = value }); }

    /// <summary>A held part is larger, and drawn over everything.</summary>
    public void SetDragState(bool isDrag)
    {
        isDragged = isDrag;
        sortingGroup.SortingLayer = isDrag ? DrawOrder.ConstructorDnD : DrawOrder.Constructor;
        HasMarksOnTop = isDrag;
        if (!isDrag) IsUnwanted = false;
        Zoom(isDrag ? ZOOM_DND_ELEMENT : 1, ZoomTime);
        SelectMaterial();
    }

    /// <summary>Lets it be seen over the lists that it flies back to, and shrink on the way.</summary>
    public void SetLeavingState(float seconds)
    {
        const float SizeInList = 0.9f;
        isCrossing = false;
        IsDisconnected = false;
        IsUnwanted = false;
        Push = default;
        sortingGroup.SortingLayer = DrawOrder.ConstructorDnD;
        Zoom(SizeInList / Math.Max(defaultCellsSize.Width, defaultCellsSize.Height), seconds);
        SelectMaterial();
    }

    /// <summary>Lets its picture come from a point of the world to its place.</summary>
    public void GlideFrom(Vector2 point) => lag = point - Object.Position;

    /// <summary>Lets the picture of a held part come from another size.</summary>
    public void GrowFrom(float scale)
    {
        ModelContainer.LocalScale = new(scale);
        Zoom(ZOOM_DND_ELEMENT, 2 * ZoomTime);
    }

    /// <summary>Puts it elsewhere on the grid at once; only its picture takes a moment.</summary>
    public void GlideTo(Vector2 place)
    {
        var seen = Object.Position + lag;
        Object.LocalPosition = place;
        GlideFrom(seen);
    }

    public void SetMaxOrderInLayer()
    {
        isOnTop = true;
        SelectMaterial();
    }

    public void SetDefaultOrderInLayer()
    {
        isOnTop = false;
        SelectMaterial();
    }

    /// <param name="disableHighlight">Leaves it in its colours.</param>
    public void MakeElementCrossing(bool disableHighlight)
    {
        isCrossing = true;
        this.disableHighlight = disableHighlight;
        SelectMaterial();
    }

    public void MakeElementNonCrossing()
    {
        if (!isCrossing) return;
        isCrossing = disableHighlight = StandsFirm = false;
        SelectMaterial();
    }

    public void MakeElementDisconnected(bool disconnected)
    {
        IsDisconnected = disconnected;
        SelectMaterial();
    }

    /// <summary>Makes it a still hologram behind the real parts, without lights and pilot.</summary>
    public void EnableHintMode()
    {
        foreach (var light in PartModelLights) light.Object.Active = false;
        PilotContainer?.Active = false;
        isHologram = true;
        SelectMaterial();
        DisableConnectionPointsContainer();
    }

    public void BeforeDraw()
    {
        const float AllButThere = 3, Unseen = 0.002f;
        if (lag == push && picture.LocalPosition == Vector2.Zero == (push == default)) return;
        var left = Vector2.Distance(lag, push) < Unseen ? 0 : MathF.Exp(-AllButThere * App.Time.RealDelta / GlideTime);
        lag = Vector2.Lerp(push, lag, left);
        lean = float.Lerp(push == default ? 0 : Tilt, lean, left);
        picture.LocalPosition = lag == Vector2.Zero ? default : Object.WorldToLocal(Object.Position + lag);
        picture.LocalRotation = lean;
    }

    void Zoom(float scale, float seconds)
    {
        zoom?.Kill();
        zoom = ModelContainer.TweenScale(scale, seconds);
    }

    /// <summary>A held part holds on to nothing, but isn't shown as loose.</summary>
    void SelectMaterial()
    {
        var materials = RoverConstructor.Materials;
        var isLoose = IsDisconnected && !isDragged && !isOnTop;
        sortingGroup.SortingOrder =
            isOnTop || push != default ? TurningOrder : Blueprint.Order + (isHologram ? HologramOrder : isLoose ? LooseOrder : 0);
        var shader = isHologram ? materials.RoverHologramPart
            : isCrossing && disableHighlight ? look.Shader
            : isCrossing && isDragged ? IsUnwanted ? materials.RoverRefusedPart : null
            : isCrossing && !StandsFirm ? materials.RoverConstructorPart
            : isLoose ? materials.RoverDisconnectedPart : null;
        Paint(look with { Shader = shader, Alpha = !IsUnwanted ? 1 : isCrossing ? 0.85f : 0.5f });
    }

    void Paint((Shader? Shader, float Alpha, float Flash) next)
    {
        if (next == look) return;
        look = next;
        foreach (var sprite in ModelSprites)
        {
            sprite.Shader = look.Shader;
            sprite.Color = Color.White.WithAlpha(look.Alpha);
            sprite.Effects = new(Flash: look.Flash);
        }
    }
}
