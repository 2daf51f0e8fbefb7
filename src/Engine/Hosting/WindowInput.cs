using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;
using Vector2 = System.Numerics.Vector2;

namespace Dunetrekka.Engine;

/// <summary>Carries keyboard and mouse of the window into <see cref="Input"/>.</summary>
sealed class WindowInput
{
    const float WheelStep = 120;

    /// <summary>The other keys, read by what they do. Most have the same name.</summary>
    static readonly (Key Ours, Keys Left, Keys Right)[] KeyNames =
    [
        (Key.Backspace, Keys.Back, Keys.Back),
        (Key.Shift, Keys.LeftShift, Keys.RightShift),
        (Key.Control, Keys.LeftControl, Keys.RightControl),
        (Key.Alt, Keys.LeftAlt, Keys.RightAlt),
        .. Enum.GetValues<Key>().Where(key => NativeWindow.PlaceOf(key) == 0).Select(key => (key, Enum.TryParse<Keys>(key.ToString(), out var same) ? same : Keys.None))
            .Where(pair => pair.Item2 != Keys.None).Select(pair => (pair.key, pair.Item2, pair.Item2)),
    ];

    /// <summary>Letters and digits are read by where they lie on the keyboard.</summary>
    static readonly Key[] PlacedKeys = [.. Enum.GetValues<Key>().Where(key => NativeWindow.PlaceOf(key) != 0)];

    readonly GameWindow window;
    readonly NativeWindow.EventWatch watch;
    readonly MouseButtons buttons = new();
    int wheel, sideWheel, screenTop;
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
        watch = NativeWindow.Watch(
            scancode =>
            {
                foreach (var key in PlacedKeys)
                    if (NativeWindow.PlaceOf(key) == scancode) App.Input.SetKey(key, true);
            },
            (button, isDown, place) =>
            {
                if (PointerOf(button) is { } pointer) buttons.Add(pointer, isDown, OnScreen(place.X, place.Y));
            });
    }

    /// <summary>Whether F11 or Alt+Enter was struck since the last call.</summary>
    public bool TakeFullScreenStroke() => Interlocked.Exchange(ref wasFullScreenStruck, false);

    /// <param name="screenTop">Pixels of the window above the game's screen.</param>
    public void Read(int screenTop)
    {
        this.screenTop = screenTop;
        var keyboard = Keyboard.GetState();
        if (keyboard.IsKeyUp(fullScreenKey)) fullScreenKey = Keys.None;
        foreach (var (ours, left, right) in KeyNames)
            App.Input.SetKey(ours, left != fullScreenKey && (keyboard.IsKeyDown(left) || keyboard.IsKeyDown(right)));
        foreach (var key in PlacedKeys) App.Input.SetKey(key, NativeWindow.IsDown(NativeWindow.PlaceOf(key)));

        var mouse = Mouse.GetState(window);
        buttons.Tell(App.Input, OnScreen(mouse.X, mouse.Y), pointer => ButtonState.Pressed == pointer switch
        {
            Pointer.LeftButton => mouse.LeftButton,
            Pointer.MiddleButton => mouse.MiddleButton,
            _ => mouse.RightButton,
        });

        App.Input.AddScroll(new((mouse.HorizontalScrollWheelValue - sideWheel) / WheelStep, (mouse.ScrollWheelValue - wheel) / WheelStep));
        (wheel, sideWheel) = (mouse.ScrollWheelValue, mouse.HorizontalScrollWheelValue);
    }

    /// <summary>What happened while the window was without the focus is for others.</summary>
    public void Forget() => buttons.Forget();

    Vector2 OnScreen(int x, int y) => new(x, screenTop + App.Screen.Size.Y - y);

    /// <param name="button">From 1 on, from left to right.</param>
    static int? PointerOf(int button) => button switch
    {
        1 => Pointer.LeftButton,
        2 => Pointer.MiddleButton,
        3 => Pointer.RightButton,
        _ => null,
    };
}
