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
    bool wasFullScreenStruck;

    /// <summary>The key that has switched the screen and is still down. The game doesn't hear of it.</summary>
    Keys fullScreenKey;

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
            if (news.Key == fullScreenKey) return;
            if (news.Key == Keys.F11 || (news.Key == Keys.Enter && App.Input.Raw(Key.Alt).IsDown))
            {
                fullScreenKey = news.Key;
                wasFullScreenStruck = true;
                return;
            }
            foreach (var (ours, left, right) in KeyNames)
                if (news.Key == left || news.Key == right) App.Input.SetKey(ours, true);
        };
        buttonWatch = NativeWindow.WatchButtons(button => pressed.Add(button));
    }

    /// <summary>Whether F11 or Alt+Enter was struck since the last call.</summary>
    public bool TakeFullScreenStroke() => Interlocked.Exchange(ref wasFullScreenStruck, false);

    /// <param name="screenTop">Pixels of the window above the game's screen.</param>
    public void Read(int screenTop)
    {
        var keyboard = Keyboard.GetState();
        if (keyboard.IsKeyUp(fullScreenKey)) fullScreenKey = Keys.None;
        foreach (var (ours, left, right) in KeyNames)
            App.Input.SetKey(ours, left != fullScreenKey && (keyboard.IsKeyDown(left) || keyboard.IsKeyDown(right)));

        var mouse = Mouse.GetState(window);
        var position = new System.Numerics.Vector2(mouse.X, screenTop + App.Screen.Size.Y - mouse.Y);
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
