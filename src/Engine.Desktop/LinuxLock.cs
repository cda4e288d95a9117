using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Notices when the screen is locked. The locker only takes the keyboard and the pointer: the window keeps the focus, and its library says nothing.
/// </summary>
internal static unsafe class LinuxLock
{
    private const int FocusIn = 9, FocusOut = 10;
    private const int Taken = 1; // why the window gets no more keys

    private static delegate* unmanaged<nint, X11.ButtonEvent*, nint, int> convertIn, convertOut;
    private static bool isKeyboardTaken;

    /// <summary>The desktop also takes the keyboard for a moment, for keys such as those for the volume, but not the pointer.</summary>
    public static bool IsOn => isKeyboardTaken && !Raylib.IsCursorOnScreen();

    public static void Listen()
    {
        var display = X11.CurrentDisplay();
        if (display == 0 || convertIn != null) return;
        convertIn = X11.ConvertEvents(display, FocusIn, &ReadIn);
        convertOut = X11.ConvertEvents(display, FocusOut, &ReadOut);
    }

    [UnmanagedCallersOnly]
    private static int ReadIn(nint display, X11.ButtonEvent* next, nint received)
    {
        isKeyboardTaken = false;
        return convertIn(display, next, received);
    }

    [UnmanagedCallersOnly]
    private static int ReadOut(nint display, X11.ButtonEvent* next, nint received)
    {
        var isForQueue = convertOut(display, next, received);
        isKeyboardTaken = ((X11.FocusEvent*)next)->Mode == Taken;
        return isForQueue;
    }
}
