namespace Dunetrekka.Engine;

/// <summary>The tint that a control's graphics take in each state.</summary>
public sealed record StateColors
{
    public Color Normal { get; init; } = Color.White;
    public Color Highlighted { get; init; } = Color.White;
    public Color Pressed { get; init; } = Color.White;
    public Color Selected { get; init; } = Color.White;
    public Color Disabled { get; init; } = Color.White;

    /// <summary>What the tints of all states are multiplied by.</summary>
    public float Multiplier { get; init; } = 1;

    /// <summary>Real seconds from one tint to the next.</summary>
    public float FadeTime { get; init; } = 0.1f;

    public Color Of(ControlState state)
    {
        var color = state switch
        {
            ControlState.Highlighted => Highlighted,
            ControlState.Pressed => Pressed,
            ControlState.Selected => Selected,
            ControlState.Disabled => Disabled,
            _ => Normal,
        };
        return color * new Color(Multiplier, Multiplier, Multiplier, Multiplier);
    }
}
