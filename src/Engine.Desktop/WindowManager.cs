namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Linux's desktop. Only the desktop itself can put a window over its bars; the window library just makes it as large as the display.
/// </summary>
internal static unsafe class WindowManager
{
    private const int ClientMessage = 33, LongParts = 32, Program = 1;
    private const nint Structure = 1 << 19 | 1 << 20; // the events for which the window manager listens

    /// <summary>False if nobody manages windows, as on a virtual display.</summary>
    public static bool ShowFullScreen(nint window, bool isFull)
    {
        var display = X11.CurrentDisplay();
        var root = X11.DefaultRootWindow(display);
        if (!IsThere(display, root)) return false;
        var wish = new X11.WindowMessage
        {
            Type = ClientMessage, Window = window, Kind = X11.Atom(display, "_NET_WM_STATE", 0), Format = LongParts,
            First = isFull ? 1 : 0, Second = X11.Atom(display, "_NET_WM_STATE_FULLSCREEN", 0), Fourth = Program,
        };
        X11.SendEvent(display, root, 0, Structure, &wish);
        X11.Flush(display);
        return true;
    }

    private static bool IsThere(nint display, nint root)
    {
        nint type, count, left;
        int format;
        nint* value = null;
        X11.GetWindowProperty(display, root, X11.Atom(display, "_NET_SUPPORTING_WM_CHECK", 0), 0, 1, 0, 0, &type, &format, &count, &left, &value);
        if (value != null) X11.Free(value);
        return count > 0;
    }
}
