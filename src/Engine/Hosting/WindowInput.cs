using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;

namespace Dunetrekka.Engine;

/// <summary>Carries keyboard and mouse of the window into <see cref="Input"/>.</summary>
sealed class WindowInput
{
    const float WheelStep = 120;

    /// <summary>The keys that count as one of ours; most have the same name.</summary>
    static readonly (Key Ours, Keys Left, Keys Right)[] KeyNames =
    [
        (Key.Backspace, Keys.Back, Keys.Back),
        (Key.Shift, Keys.LeftShift, Keys.RightShift),
        (Key.Control, Keys.LeftControl, Keys.RightControl),
        (Key.Alt, Keys.LeftAlt, Keys.RightAlt),
        .. Enum.GetValues<Key>().Select(key => (key, Enum.TryParse<Keys>(key.ToString(), out var same) ? same : Keys.None))
            .Where(pair => pair.Item2 != Keys.None).Select(pair => (pair.key, pair.Item2, pair.Item2)),
    ];

    readonly GameWindow window;
    readonly NativeWindow.EventWatch buttonWatch;
    readonly HashSet<int> pressed = [];
    int wheel, sideWheel;

    public WindowInput(GameWindow window)
    {
        this.window = window;
        window.TextInput += (_, text) =>
        {
            if (!char.IsControl(text.Character)) App.Input.Type(text.Character.ToString());
        };
        // Keys and buttons may be tapped between two frames, when nobody looks at their state.
        window.KeyDown += (_, news) =>
        {
            foreach (var (ours, left, right) in KeyNames)
                if (news.Key == left || news.Key == right) App.Input.SetKey(ours, true);
        };
        buttonWatch = NativeWindow.WatchButtons(button => pressed.Add(button));
    }

    public void Read()
    {
        var keyboard = Keyboard.GetState();
        foreach (var (ours, left, right) in KeyNames) App.Input.SetKey(ours, keyboard.IsKeyDown(left) || keyboard.IsKeyDown(right));

        var mouse = Mouse.GetState(window);
        var position = new System.Numerics.Vector2(mouse.X, App.Screen.Size.Y - mouse.Y);
        SetButton(Pointer.LeftButton, 1, mouse.LeftButton);
        SetButton(Pointer.MiddleButton, 2, mouse.MiddleButton);
        SetButton(Pointer.RightButton, 3, mouse.RightButton);

        App.Input.AddScroll(new((mouse.HorizontalScrollWheelValue - sideWheel) / WheelStep, (mouse.ScrollWheelValue - wheel) / WheelStep));
        (wheel, sideWheel) = (mouse.ScrollWheelValue, mouse.HorizontalScrollWheelValue);

        void SetButton(int pointer, int button, ButtonState state)
        {
            if (pressed.Remove(button)) App.Input.SetPointer(pointer, position, true);
            App.Input.SetPointer(pointer, position, state == ButtonState.Pressed);
        }
    }
}
