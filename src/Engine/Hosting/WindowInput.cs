using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;

namespace Dunetrekka.Engine;

/// <summary>Carries keyboard and mouse of the window into <see cref="Input"/>.</summary>
sealed class WindowInput
{
    const float WheelStep = 120;

    static readonly (Keys, Key)[] KeyNames =
    [
        (Keys.Back, Key.Backspace),
        (Keys.LeftShift, Key.Shift), (Keys.LeftControl, Key.Control), (Keys.LeftAlt, Key.Alt),
        .. from key in Enum.GetValues<Key>() where key != Key.None && Enum.TryParse<Keys>(key.ToString(), out _)
           select (Enum.Parse<Keys>(key.ToString()), key),
    ];

    readonly GameWindow window;
    int wheel, sideWheel;

    public WindowInput(GameWindow window)
    {
        this.window = window;
        window.TextInput += (_, text) =>
        {
            if (!char.IsControl(text.Character)) App.Input.Type(text.Character.ToString());
        };
    }

    public void Read()
    {
        var keyboard = Keyboard.GetState();
        foreach (var (theirs, ours) in KeyNames) App.Input.SetKey(ours, keyboard.IsKeyDown(theirs) || keyboard.IsKeyDown(RightTwin(theirs)));

        var mouse = Mouse.GetState(window);
        var position = new System.Numerics.Vector2(mouse.X, App.Screen.Size.Y - mouse.Y);
        App.Input.SetPointer(Pointer.LeftButton, position, mouse.LeftButton == ButtonState.Pressed);
        App.Input.SetPointer(Pointer.RightButton, position, mouse.RightButton == ButtonState.Pressed);
        App.Input.SetPointer(Pointer.MiddleButton, position, mouse.MiddleButton == ButtonState.Pressed);

        App.Input.AddScroll(new((mouse.HorizontalScrollWheelValue - sideWheel) / WheelStep, (mouse.ScrollWheelValue - wheel) / WheelStep));
        (wheel, sideWheel) = (mouse.ScrollWheelValue, mouse.HorizontalScrollWheelValue);
    }

    static Keys RightTwin(Keys left) => left switch
    {
        Keys.LeftShift => Keys.RightShift,
        Keys.LeftControl => Keys.RightControl,
        Keys.LeftAlt => Keys.RightAlt,
        _ => left,
    };
}
