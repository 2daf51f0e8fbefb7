using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>The button of a mission beside the campaign.</summary>
public sealed class UIOptionalMission(CustomButton button, Image missionImage, ScaleAnimationUI scaleAnimation, SceneObject lockedOverlay)
    : Component
{
    const float BlinkDelay = 0.25f;

    Sequence? blink;

    public enum State { Normal, Locked, Hide }

    public event Action<UserActivityGameState, InGameEvents>? OnMissionClick;

    public CompositeDisposable ButtonSubscriber { get; } = [];

    public static UIOptionalMission AddTo(Component parent)
    {
        var root = parent.AddRect("OptionalMission").Sized(328, 216);
        var button = root.AddPushButton<CustomButton>("Mission", Art.Kit("tile"), "button_focus").Stretch();
        var image = button.Body.AddImage("Picture", App.Assets.Sprite("ui/map/planets/xmas")).IgnoringLayout().Stretch(new(20, 22, 20, 32));
        var overlay = image.AddColor("Locked", Colors.BehindPopup).Stretch();
        overlay.AddIcon("lock", 100);
        overlay.Object.Active = false;
        var pulse = root.Object.Add<ScaleAnimationUI>();
        pulse.Setup(button.Object.Rect!, 0.5f, Vector2.One, new(1.06f), Ease.InOutSine);
        return root.Object.Add(new UIOptionalMission(button, image, pulse, overlay.Object));
    }

    /// <param name="windowActiveSubscriber">The button is heard for no longer than its window listens.</param>
    /// <param name="inGameEvent">Christmas keeps the picture that the button has.</param>
    public void SetButton(UserActivityGameState targetGameMode, CompositeDisposable windowActiveSubscriber, InGameEvents inGameEvent)
    {
        ButtonSubscriber.Clear();
        button.Clicks.Subscribe(_ => OnMissionClick?.Invoke(targetGameMode, inGameEvent)).AddTo(ButtonSubscriber).AddTo(windowActiveSubscriber);
        if (inGameEvent != InGameEvents.xmas_2020)
            missionImage.Sprite = targetGameMode == UserActivityGameState.Campaign
                ? CoreData.BasicUserProgress!.CurrentMission.Location.MissionSprite
                : throw new InvalidOperationException("Unhandled state");
        blink?.Kill();
        scaleAnimation.SetInitialValues();
        blink = scaleAnimation.GetAnimationSequence().Looped(yoyo: true).Delayed(BlinkDelay);
    }

    public void SetState(State state)
    {
        Object.Active = state != State.Hide;
        if (state == State.Hide) return;
        blink?.Rewind();
        lockedOverlay.Active = state == State.Locked;
        SetInteractable(state == State.Normal);
    }

    public void SetInteractable(bool state) => button.Interactable = state;
}
