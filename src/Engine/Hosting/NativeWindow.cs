using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>What the window library knows and MonoGame doesn't tell.</summary>
static class NativeWindow
{
    const uint Minimised = 0x40, FillsDesktop = 0x1001;
    const int ButtonDown = 0x401, ButtonOffset = 16;

    static readonly nint Library = NativeLibrary.Load(LibraryName, typeof(NativeWindow).Assembly, null);
    static readonly GetWindowFlags Flags = Function<GetWindowFlags>("SDL_GetWindowFlags");

    delegate uint GetWindowFlags(nint window);

    delegate int SetWindowFullscreen(nint window, uint flags);

    delegate void SetWindowMinimumSize(nint window, int width, int height);

    delegate nint GetCurrentVideoDriver();

    delegate nint GetPreferredLocales();

    delegate nint CreateSurface(nint pixels, int width, int height, int depth, int pitch, uint format);

    delegate void SetWindowIcon(nint window, nint surface);

    delegate void FreeSurface(nint surface);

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

    public static bool IsMinimised(nint window) => (Flags(window) & Minimised) != 0;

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

    /// <summary>Tells every press of a mouse button, 1 to 3 from left to right, for as long as the result is kept.</summary>
    public static EventWatch WatchButtons(Action<int> pressed)
    {
        EventWatch watch = (_, news) =>
        {
            if (Marshal.ReadInt32(news) == ButtonDown) pressed(Marshal.ReadByte(news, ButtonOffset));
            return 0;
        };
        Function<AddEventWatch>("SDL_AddEventWatch")(watch, 0);
        return watch;
    }

    static T Function<T>(string name) where T : Delegate =>
        Marshal.GetDelegateForFunctionPointer<T>(NativeLibrary.GetExport(Library, name));
}
