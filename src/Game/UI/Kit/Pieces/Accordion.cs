namespace Dunetrekka.Game;

/// <summary>The header of a category, which a click opens or closes.</summary>
public sealed class Accordion : Component
{
    const float TurnSeconds = 0.15f;

    readonly CustomButton button;
    readonly Image chevron;

    public Accordion(CustomButton button, Image chevron)
    {
        this.button = button;
        this.chevron = chevron;
        button.Clicked += () =>
        {
            IsOpen = !IsOpen;
            Changed?.Invoke(IsOpen);
        };
    }

    /// <summary>Called when the player has opened or closed it.</summary>
    public Action<bool>? Changed { get; set; }

    public bool IsOpen
    {
        get;
        set
        {
            field = value;
            button.Face = Art.Kit(value ? "accordion_open" : "accordion");
            var turn = value ? -90 : 0;
            if (IsRunning) chevron.Object.TweenLocalRotation(turn, TurnSeconds).InRealTime();
            else chevron.Object.LocalRotation = turn;
        }
    }
}
