using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lies over the grid: lights up the part under the pointer, lifts it on a drag, and turns or mirrors it on a click.</summary>
public sealed class GridPartMoverUI : BasePartMoverUI, IPointerEnter, IPointerExit, IPointerDown, IPointerClick
{
    const float HoverLight = 0.12f, PressLight = 0.3f;

    RoverModelElement? lit, pressed;

    /// <summary>The part that was clicked while something still turned.</summary>
    RoverModelElement? waiting;

    bool isUnderPointer;

    public void OnPointerEnter(PointerEvent news) => isUnderPointer = true;

    public void OnPointerExit(PointerEvent news) => isUnderPointer = false;

    public void OnPointerDown(PointerEvent news)
    {
        if (news.IsPrimary) pressed = Constructor.ElementAt(news.PressPosition);
    }

    public void OnPointerClick(PointerEvent news)
    {
        if (news.IsPrimary && Constructor.DraggableElement is null) waiting = Constructor.ElementAt(news.Position);
    }

    /// <summary>Whoever lets go while a motion kept the part waiting still means to put it there.</summary>
    public override void OnEndDrag(PointerEvent news)
    {
        if (news == Gesture && !HasLifted) TryLift(news);
        base.OnEndDrag(news);
    }

    public override void Update()
    {
        base.Update();
        if (waiting.IsAlive() && !Constructor.IsRotateActive)
        {
            if (waiting.IsConnectable && Constructor.DraggableElement is null) Turn(waiting);
            waiting = null;
        }
        var pointer = App.Input.Primary;
        Light(isUnderPointer && Constructor.DraggableElement is null ? Constructor.ElementAt(pointer.Position) : null, pointer.IsDown);
    }

    protected override void TryLift(PointerEvent news)
    {
        if (pressed.IsAlive() && pressed.IsConnectable) Lift(pressed, news.Position, Grip(pressed, news.PressPosition));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        isUnderPointer = false;
        waiting = null;
        Light(null, isPressed: false);
    }

    /// <summary>A part that has turned away from the press is taken by its middle.</summary>
    static Vector2? Grip(RoverModelElement part, Vector2 press) =>
        part.Area.Contains(Constructor.ConvertScreenToWorldPosition(press)) ? press : null;

    static void Turn(RoverModelElement part)
    {
        if (part.Allows(ModelElementToolbarComponents.Rotate)) Constructor.RotateRME(part);
        else if (part.Allows(ModelElementToolbarComponents.HorizontalFlip)) Constructor.FlipRME(part);
        else return;
        Play(AudioClipsEnum.RotatePart);
    }

    void Light(RoverModelElement? part, bool isPressed)
    {
        if (lit != part && lit.IsAlive()) lit.Highlight = 0;
        lit = part;
        lit?.Highlight = isPressed ? PressLight : HoverLight;
    }
}
