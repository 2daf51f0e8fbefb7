using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A hand that shows a drag. It draws over everything that the tutorial raises. Places are points of the screen.</summary>
public sealed class TutorialPointersController : Component
{
    /// <summary>Seconds since the hand appeared.</summary>
    const float PressAt = 0.35f, MoveAt = 0.7f, LiftAt = 1.7f, FadeAt = 2.2f;

    SceneObject overlay = null!, pointer = null!;
    Image finger = null!, circlePointer = null!, rollerPart = null!;
    Sequence? sequence;
    Vector2 start, end;
    float shareOfWay;

    public bool IsShown => overlay.Active;

    static Sprite OpenPointerSprite => App.Assets.Sprite("ui/tutorial/hand#open");

    static Sprite TapPointerSprite => App.Assets.Sprite("ui/tutorial/hand#tap");

    public static TutorialPointersController AddTo(Component parent)
    {
        var root = parent.AddRect("Hand").Stretch();
        var overlay = root.AddRect("Overlay").Stretch();
        overlay.Object.Add(new Canvas { OverridesSorting = true, SortingOrder = TutorialOverlay.PointerOrder, CatchesPointer = false });
        var ripple = overlay.AddImage("Ripple", App.Assets.Sprite("ui/tutorial/ripple"));
        var pointer = overlay.AddRect("Pointer");
        var roller = pointer.AddPicture("Roller", App.Assets.Sprite("parts/wheel_basic"), 110);
        overlay.Object.Active = roller.Object.Active = false;
        return root.Object.Add(new TutorialPointersController
        {
            overlay = overlay.Object, pointer = pointer.Object, circlePointer = ripple, rollerPart = roller,
            finger = pointer.AddImage("Finger", OpenPointerSprite),
        });
    }

    /// <summary>Drags, and goes back to where it began.</summary>
    /// <param name="withRoller">Carries a wheel along.</param>
    public void MovePointerFromTo(Vector2 from, Vector2 to, float timeScale, bool withRoller, bool isLoop)
    {
        rollerPart.Object.Active = withRoller;
        Show(from, to).Append(Move(1, 0, 0.2f)).Looped(isLoop ? -1 : 1).Speed = timeScale;
    }

    public void MovePointerFromToOnce(Vector2 from, Vector2 to, float delay) => Show(from, to).Delayed(delay).OnComplete(HideAll);

    /// <summary>Moves the ends of the drag without breaking it.</summary>
    public void Aim(Vector2 from, Vector2 to)
    {
        (start, end) = (from, to);
        circlePointer.Object.Position = from;
        Place(shareOfWay);
    }

    public void HideAll()
    {
        sequence?.Kill();
        overlay.Active = false;
    }

    Sequence Show(Vector2 from, Vector2 to)
    {
        const float RollerAlpha = 0.725f;
        sequence?.Kill();
        overlay.Active = true;
        finger.Sprite = OpenPointerSprite;
        circlePointer.Color = Color.Clear;
        rollerPart.Color = Color.Clear;
        shareOfWay = 0;
        Aim(from, to);
        return sequence = new Sequence()
            .Insert(0, () => rollerPart.Color = Color.Clear)
            .Insert(PressAt, () =>
            {
                finger.Sprite = TapPointerSprite;
                rollerPart.Object.LocalScale = Vector2.One;
                rollerPart.Color = Color.White.WithAlpha(RollerAlpha);
            })
            .Insert(PressAt, Tween.Value(0, 1f, 0.5f, share =>
            {
                circlePointer.Object.LocalScale = new(2 * share);
                circlePointer.Color = Color.White.WithAlpha(1 - share);
            }))
            .Insert(MoveAt, Move(0, 1, LiftAt - MoveAt))
            .Insert(LiftAt, () => finger.Sprite = OpenPointerSprite)
            .Insert(LiftAt, rollerPart.Object.TweenScale(0.9f, 0.15f))
            .Insert(FadeAt, rollerPart.TweenAlpha(0, 0.5f))
            .InRealTime().BoundTo(this);
    }

    Tween Move(float fromShare, float toShare, float seconds) => Tween.Value(fromShare, toShare, seconds, Place).Eased(Ease.OutCubic);

    void Place(float share) => pointer.Position = Vector2.Lerp(start, end, shareOfWay = share);
}
