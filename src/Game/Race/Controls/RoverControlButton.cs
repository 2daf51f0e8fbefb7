namespace Dunetrekka.Game;

/// <summary>A button that drives the rover, by pointer or keys.</summary>
/// <param name="control">What the pointer can hold, if anything.</param>
public sealed class RoverControlButton(Control? control, params Key[] keys) : Component
{
    /// <summary>Tints the picture of the button.</summary>
    public Color Color { set => control?.Object.GetBelow<Image>()?.Color = value; }

    public bool IsPressed
    {
        get
        {
            if (!IsRunning) return false;
            foreach (var key in keys)
                if (App.Input.IsDown(key) && !IsWritten(key)) return true;
            return control is { State.CurrentValue: ControlState.Pressed };
        }
    }

    /// <summary>Whether the key stands for a character while the player writes.</summary>
    static bool IsWritten(Key key) => App.Interface.Selected is TextInput && key is Key.Space or (>= Key.A and <= Key.Z);
}
