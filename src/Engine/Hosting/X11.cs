using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>Speaks to a Linux desktop where the window library only gets its own window flashed.</summary>
static class X11
{
    const string Library = "libX11.so.6";

    /// <summary>Has the desktop bring a window back, whatever it was doing and wherever, as its task bar does on a click.</summary>
    public static void Activate(nint display, nint window)
    {
        const int TaskBar = 2;
        var desktop = XDefaultRootWindow(display);
        // Some desktops only mark a window that lies on another of their work spaces.
        if (Read("_NET_WM_DESKTOP") is { } workSpace) Tell(desktop, "_NET_CURRENT_DESKTOP", workSpace);
        Tell(window, "_NET_ACTIVE_WINDOW", TaskBar);
        _ = XFlush(display);

        nint? Read(string name)
        {
            const int AnyType = 0;
            _ = XGetWindowProperty(display, window, XInternAtom(display, name, 0), 0, 1, 0, AnyType, out _, out _, out var found, out _, out var values);
            nint? value = found > 0 ? Marshal.ReadIntPtr(values) : null;
            if (values != 0) _ = XFree(values);
            return value;
        }

        void Tell(nint about, string what, nint value)
        {
            const int ClientMessage = 33, Bits = 32, ToDesktop = 3 << 19, EventLength = 24;
            var news = new nint[EventLength];
            (news[0], news[4], news[5], news[6], news[7]) = (ClientMessage, about, XInternAtom(display, what, 0), Bits, value);
            _ = XSendEvent(display, desktop, 0, ToDesktop, news);
        }
    }

    [DllImport(Library)]
    static extern nint XInternAtom(nint display, string name, int onlyIfExists);

    [DllImport(Library)]
    static extern nint XDefaultRootWindow(nint display);

    [DllImport(Library)]
    static extern int XGetWindowProperty(
        nint display, nint window, nint name, nint offset, nint length, int delete, nint type,
        out nint actualType, out int format, out nint count, out nint left, out nint values);

    [DllImport(Library)]
    static extern int XFree(nint data);

    [DllImport(Library)]
    static extern int XSendEvent(nint display, nint window, int propagate, nint mask, nint[] news);

    [DllImport(Library)]
    static extern int XFlush(nint display);
}
