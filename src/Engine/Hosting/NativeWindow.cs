using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>What the window library knows and MonoGame doesn't tell.</summary>
static class NativeWindow
{
    const uint Hidden = 8, Minimised = 0x40, FillsDesktop = 0x1001;
    const int KeyDown = 0x300, ButtonDown = 0x401, ButtonUp = 0x402;

    /// <summary>Where an event tells its key's place on the keyboard, or its mouse button with its place in the window.</summary>
    const int ScancodeOffset = 16, ButtonOffset = 16, PlaceOffset = 20;

    static readonly nint Library = NativeLibrary.Load(LibraryName, typeof(NativeWindow).Assembly, null);
    static readonly GetWindowFlags Flags = Function<GetWindowFlags>("SDL_GetWindowFlags");
    static readonly nint KeyStates = Function<GetKeyboardState>("SDL_GetKeyboardState")(0);

    delegate uint GetWindowFlags(nint window);

    delegate int SetWindowFullscreen(nint window, uint flags);

    delegate void SetWindowMinimumSize(nint window, int width, int height);

    delegate void ChangeWindow(nint window);

    delegate int GetWindowInfo(nint window, nint[] info);

    delegate nint GetCurrentVideoDriver();

    delegate nint GetPreferredLocales();

    delegate nint CreateSurface(nint pixels, int width, int height, int depth, int pitch, uint format);

    delegate void SetWindowIcon(nint window, nint surface);

    delegate void FreeSurface(nint surface);

    delegate nint GetKeyboardState(nint length);

    delegate int GetKeyFromScancode(int scancode);

    public delegate int EventWatch(nint data, nint news);

    delegate void AddEventWatch(EventWatch watch, nint data);

    /// <summary>Whether windows can be seen at all; without a screen the library draws into the void.</summary>
    public static bool HasScreen =>
        Marshal.PtrToStringUTF8(Function<GetCurrentVideoDriver>("SDL_GetCurrentVideoDriver")()) is not (null or "offscreen" or "dummy");

    /// <summary>The first of the languages that the player has set up in the system.</summary>
    public static string Language
    {
        get
        {
            var first = Function<GetPreferredLocales>("SDL_GetPreferredLocales")();
            if (first == 0 || Marshal.PtrToStringUTF8(Marshal.ReadIntPtr(first)) is not { } language) return "en";
            return Marshal.PtrToStringUTF8(Marshal.ReadIntPtr(first, nint.Size)) is { } country ? $"{language}-{country}" : language;
        }
    }

    static string LibraryName =>
        OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";

    /// <summary>One that was maximised before is only hidden, on some desktops.</summary>
    public static bool IsMinimised(nint window) => (Flags(window) & (Minimised | Hidden)) != 0;

    public static void BringToFront(nint window)
    {
        const int Version = 2, OnX11 = 2, InfoLength = 16;
        var info = new nint[InfoLength];
        info[0] = Version;
        if (Function<GetWindowInfo>("SDL_GetWindowWMInfo")(window, info) != 0 && info[0] >> 32 == OnX11)
        {
            X11.Activate(display: info[1], window: info[2]);
            return;
        }
        if (IsMinimised(window)) Function<ChangeWindow>("SDL_RestoreWindow")(window);
        Function<ChangeWindow>("SDL_RaiseWindow")(window);
    }

    public static void SwitchFullScreen(nint window) =>
        Function<SetWindowFullscreen>("SDL_SetWindowFullscreen")(window, (Flags(window) & FillsDesktop) != 0 ? 0 : FillsDesktop);

    public static void SetLeastSize(nint window, int width, int height) =>
        Function<SetWindowMinimumSize>("SDL_SetWindowMinimumSize")(window, width, height);

    public static void SetIcon(nint window, Pixels icon)
    {
        const uint RedGreenBlueAlpha = 0x16762004;
        var pinned = GCHandle.Alloc(icon.Rgba, GCHandleType.Pinned);
        var surface = Function<CreateSurface>("SDL_CreateRGBSurfaceWithFormatFrom")(
            pinned.AddrOfPinnedObject(), icon.Width, icon.Height, 32, icon.Width * 4, RedGreenBlueAlpha);
        Function<SetWindowIcon>("SDL_SetWindowIcon")(window, surface);
        Function<FreeSurface>("SDL_FreeSurface")(surface);
        pinned.Free();
    }

    /// <summary>The number of a letter's or digit's place on the keyboard, whatever the key there types; 0 for other keys.</summary>
    public static int PlaceOf(Key key)
    {
        const int A = 4, One = 30, Zero = 39;
        return key switch
        {
            >= Key.A and <= Key.Z => A + (key - Key.A),
            >= Key.D1 and <= Key.D9 => One + (key - Key.D1),
            Key.D0 => Zero,
            _ => 0,
        };
    }

    public static bool IsDown(int scancode) => Marshal.ReadByte(KeyStates, scancode) != 0;

    /// <summary>The character that a key types without Shift; other keys have larger numbers.</summary>
    public static int TypedBy(int scancode) => Function<GetKeyFromScancode>("SDL_GetKeyFromScancode")(scancode);

    /// <summary>Tells of keys and mouse buttons as it happens, for as long as the result is kept.</summary>
    /// <param name="struck">Hears of every key that goes down, by its place on the keyboard.</param>
    /// <param name="switched">Hears of every press and release, the buttons being 1 to 3 from left to right.</param>
    public static EventWatch Watch(Action<int> struck, Action<int, bool, (int X, int Y)> switched)
    {
        EventWatch watch = (_, news) =>
        {
            var kind = Marshal.ReadInt32(news);
            if (kind == KeyDown) struck(Marshal.ReadInt32(news, ScancodeOffset));
            else if (kind is ButtonDown or ButtonUp)
                switched(Marshal.ReadByte(news, ButtonOffset), kind == ButtonDown,
                    (Marshal.ReadInt32(news, PlaceOffset), Marshal.ReadInt32(news, PlaceOffset + 4)));
            return 0;
        };
        Function<AddEventWatch>("SDL_AddEventWatch")(watch, 0);
        return watch;
    }

    static T Function<T>(string name) where T : Delegate =>
        Marshal.GetDelegateForFunctionPointer<T>(NativeLibrary.GetExport(Library, name));
}
