namespace Dunetrekka.Game;

/// <summary>Lets Enter press the button on its object, whenever a click would. Not for buttons that spend or throw away anything.</summary>
public sealed class MainButton : Component, IUpdate, ILateUpdate
{
    double hearsFrom;
    bool isPressed;

    /// <summary>Looks before the key can close a window above, and presses when all others have heard of it.</summary>
    public override int Order => UpdateOrder.MainButton;

    public void Update()
    {
        if (!App.Input.WentDown(Key.Enter) || App.Time.RealNow < hearsFrom) return;
        isPressed = Object.IsInReach();
        Rest();
    }

    public void LateUpdate()
    {
        if (!isPressed) return;
        isPressed = false;
        Get<Button>()!.OnPointerClick(new() { PointerId = Pointer.LeftButton });
    }

    protected override void OnEnabled()
    {
        isPressed = false;
        Rest();
    }

    /// <summary>A second stroke may still be meant for the window that the first has closed.</summary>
    void Rest() => hearsFrom = App.Time.RealNow + BackdropButton.DeafSeconds;
}
