namespace Dunetrekka.Game;

/// <summary>Lets Enter press the button on its object, whenever a click would.</summary>
/// <remarks>Not for buttons that spend crystals or money, withdraw consent or overwrite a rover.</remarks>
public sealed class MainButton : Component, IUpdate, ILateUpdate
{
    /// <summary>A second stroke may still be meant for the window or the text that the first has closed.</summary>
    readonly DeafMoment deaf = new();

    bool isPressed;

    /// <summary>Looks before the key can close a window above, and presses when all others have heard of it.</summary>
    public override int Order => UpdateOrder.MainButton;

    public static bool MaySpend(CurrencyItem price) => price.CurrencyType != CurrencyTypes.CRYSTALS;

    public void Update()
    {
        // Raw, because the screens that hold keys back have main buttons too; what lies below them is out of reach.
        if (!App.Input.Raw(Key.Enter).WentDown || !deaf.IsOver) return;
        isPressed = App.Interface.Selected is not TextInput { IsEditing: true } && Object.IsInReach()
            && (Get<WaryButton>() is not { IsRunning: true } wary || App.Interface.TakeEnterFor(wary));
        deaf.Begin();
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
        deaf.Begin();
    }
}
