namespace Dunetrekka.Game;

/// <summary>A switch or a checkbox: every click on its button turns it on or off.</summary>
public sealed class SwitcherUI : Component
{
    const float SlideSeconds = 0.12f;

    readonly CustomButton button;
    readonly string art;
    readonly Image? knob;

    /// <param name="art">The kit's pictures, without the _on or _off at their end.</param>
    /// <param name="knob">What slides from the left end to the right one.</param>
    public SwitcherUI(CustomButton button, string art, Image? knob = null)
    {
        (this.button, this.art, this.knob) = (button, art, knob);
        button.Clicked += () =>
        {
            IsOn = !IsOn;
            Changed?.Invoke(IsOn);
        };
    }

    /// <summary>Called when the player has turned it on or off.</summary>
    public Action<bool>? Changed { get; set; }

    public bool IsOn
    {
        get;
        set
        {
            field = value;
            var end = value ? "_on" : "_off";
            button.Face = Art.Kit(art + end);
            if (knob is null) return;
            knob.Sprite = Art.Kit($"{art}_knob{end}");
            var place = value ? At.Right : At.Left;
            if (IsRunning) Tween.To(() => knob.Rect.Pivot, point => knob.Pin(point), place, SlideSeconds).BoundTo(knob).InRealTime();
            else knob.Pin(place);
        }
    }
}
