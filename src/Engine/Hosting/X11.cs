using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>Speaks to a Linux desktop where the window library only gets its own window flashed.</summary>
static class X11
{
    const string Library = "libX11.so.6";

    /// <summary>Has the desktop bring a window back, whatever it was doing, as its task bar does on a click.</summary>
    public static void Activate(nint display, nint window)
    {
        const int ClientMessage = 33, Bits = 32, TaskBar = 2, ToDesktop = 3 << 19, EventLength = 24;
        var news = new nint[EventLength];
        (news[0], news[4], news[5], news[6], news[7]) = (ClientMessage, window, XInternAtom(display, "_NET_ACTIVE_WINDOW", 0), Bits, TaskBar);
        _ = XSendEvent(display, XDefaultRootWindow(display), 0, ToDesktop, news);
        _ = XFlush(display);
    }

    [DllImport(Library)]
    static extern nint XInternAtom(nint display, string name, int onlyIfExists);

    [DllImport(Library)]
    static extern nint XDefaultRootWindow(nint display);

    [DllImport(Library)]
    static extern int XSendEvent(nint display, nint window, int propagate, nint mask, nint[] news);

    [DllImport(Library)]
    static extern int XFlush(nint display);
}
