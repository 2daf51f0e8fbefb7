using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Leads a part with the left mouse button. A drag is followed in every frame, not only when the pointer moves, so that one which
/// had to wait for a motion on the grid goes on by itself.
/// </summary>
public abstract class BasePartMoverUI : Component, IUpdate, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>The part that is held through this mover.</summary>
    public RoverModelElement? DraggableRme { get => field.IsAlive() && field == Constructor.DraggableElement ? field : null; protected set; }

    public bool IsDragPart => DraggableRme is not null;

    protected static RoverConstructor Constructor => RoverConstructor.Instance;

    /// <summary>The drag that is under way.</summary>
    protected PointerEvent? Gesture { get; private set; }

    /// <summary>Whether the latest press has lifted a part.</summary>
    protected bool HasLifted { get; set; }

    public virtual void OnBeginDrag(PointerEvent news)
    {
        if (news.IsPrimary)
        {
            Gesture = news;
            HasLifted = false;
        }
    }

    public virtual void OnDrag(PointerEvent news) => Follow();

    public virtual void OnEndDrag(PointerEvent news)
    {
        if (news == Gesture) EndGesture();
    }

    public virtual void Update() => Follow();

    protected static void Play(AudioClipsEnum clip) => AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, clip);

    /// <summary>Called while a drag has lifted nothing yet, and the grid is at rest.</summary>
    protected abstract void TryLift(PointerEvent news);

    /// <param name="heldAt">The point of the screen by which a part of the grid is taken.</param>
    protected RoverModelElement Lift(RoverModelElement part, Vector2 pointer, Vector2? heldAt = null)
    {
        var held = Constructor.StartDnD(part, heldAt);
        DraggableRme = held;
        HasLifted = true;
        Play(AudioClipsEnum.GetPart);
        Constructor.SetPositionTemporaryElement(pointer);
        return held;
    }

    protected virtual void EndGesture()
    {
        var held = DraggableRme;
        Gesture = null;
        DraggableRme = null;
        if (held is null) return;

        var isConfined = TutorialManager.Instance.IsNeedCellCheck(out var cell);
        var footprint = held.PartPolygon!.Value.Transform(Constructor.Object.ToWorld);
        if (RoverConstructor.ContainsBounds(isConfined ? cell : Constructor.WorldGridBounds, footprint)) Constructor.PutInZone();
        else if (isConfined) Constructor.PutOutToStartPosition();
        else Constructor.PutOutZone();
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused && Gesture is not null) EndGesture();
    }

    protected override void OnDisabled()
    {
        if (Gesture is not null && !App.IsStopping) EndGesture();
    }

    void Follow()
    {
        if (Gesture is not { } news) return;
        if (!UIManager.Instance.RoverConstructorScreen.IsActive) EndGesture();
        else if (IsDragPart) Constructor.SetPositionTemporaryElement(news.Position);
        else if (!HasLifted && !Constructor.IsSomePartsRotateOrMoving) TryLift(news);
    }
}
