using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>Uses the window library's own connection: while the pointer is grabbed, its events only reach the connection that grabbed it.</summary>
internal sealed unsafe class LinuxPointer : SystemPointer
{
    private const uint Presses = 1 << 2, Releases = 1 << 3, Moves = 1 << 6;
    private const int Asynchronous = 1, Success = 0;
    private const nint Cardinal = 6;
    private const int FramesPerLook = 15; // at the window's place, because asking for it can take long

    private readonly nint display, window;
    private readonly PointerFence fence;
    private readonly bool isOnWayland;
    private bool grabbed;
    private int framesInside;
    private Vector2 corner;

    private LinuxPointer(nint display, nint window)
    {
        (this.display, this.window, fence, isOnWayland) = (display, window, new PointerFence(display), IsOnWayland(display));
        Nothing = Make(1, 1, 0, 0, stackalloc byte[4]);
    }

    public nint Window => window;

    protected override nint Arrow => 0;

    protected override nint Nothing { get; }

    /// <summary>
    /// The library doesn't give us the window's number, but it marks the window with our
    /// process ID. Null when the window can't be found.
    /// </summary>
    public static LinuxPointer? Find()
    {
        var display = X11.CurrentDisplay();
        if (display == 0) return null;

        // No other program may close a window meanwhile: asking about one that is gone would end ours.
        X11.GrabServer(display);
        var window = OwnWindow(display, X11.DefaultRootWindow(display), X11.Atom(display, "_NET_WM_PID", 0));
        X11.UngrabServer(display);
        X11.Flush(display);
        return window == 0 ? null : new LinuxPointer(display, window);
    }

    protected override nint Make(int width, int height, int tipX, int tipY, ReadOnlySpan<byte> premultipliedRgba)
    {
        var image = X11.CreateCursorImage(width, height);
        (image->TipX, image->TipY) = ((uint)tipX, (uint)tipY);
        for (var i = 0; i < width * height; i++)
        {
            var texel = premultipliedRgba.Slice(i * 4, 4);
            image->Pixels[i] = (uint)(texel[3] << 24 | texel[0] << 16 | texel[1] << 8 | texel[2]);
        }

        var cursor = X11.LoadCursor(display, image);
        X11.DestroyCursorImage(image);
        return cursor;
    }

    protected override void Show(nint cursor)
    {
        X11.DefineCursor(display, window, cursor);
        X11.Flush(display);
    }

    protected override void Hold(bool inside)
    {
        if (isOnWayland) Grab(inside);
        // A screen locker or another program that takes the pointer from the window can also move it anywhere.
        else if (inside && Raylib.IsCursorOnScreen())
        {
            if (framesInside++ % FramesPerLook == 0) corner = Raylib.GetWindowPosition();
            fence.Surround(corner, GameWindow.Size);
        }
        else
        {
            framesInside = 0;
            fence.Open();
        }
    }

    /// <summary>On Wayland, a fence doesn't stop the mouse, and a grab doesn't stop the screen from being locked.</summary>
    private void Grab(bool inside)
    {
        // A window that was hidden for a moment loses its hold without notice, and the pointer gets out.
        if (inside && !(grabbed && Raylib.IsCursorOnScreen()))
            grabbed = X11.GrabPointer(display, window, 1, Presses | Releases | Moves, Asynchronous, Asynchronous, window, 0, 0) == Success;
        if (inside || !grabbed) return;
        grabbed = false;
        X11.UngrabPointer(display, 0);
        X11.Flush(display);
    }

    private static bool IsOnWayland(nint display)
    {
        if (!NativeLibrary.TryLoad(X11.Devices, out _)) return false;
        var count = 0;
        var devices = X11.ListInputDevices(display, &count);
        if (devices == null) return false;
        var isOnWayland = false;
        for (var i = 0; i < count; i++)
            isOnWayland |= Marshal.PtrToStringUTF8((nint)devices[i].Name)?.StartsWith("xwayland", StringComparison.Ordinal) == true;
        X11.FreeInputDevices(devices);
        return isOnWayland;
    }

    /// <summary>Searches the topmost windows first, because ours is new.</summary>
    private static nint OwnWindow(nint display, nint parent, nint processProperty)
    {
        nint ignored;
        nint* children;
        uint count;
        if (X11.QueryTree(display, parent, &ignored, &ignored, &children, &count) == 0 || children == null) return 0;

        nint found = 0;
        for (var i = (int)count - 1; i >= 0 && found == 0; i--)
            found = ProcessOf(display, children[i], processProperty) == Environment.ProcessId ? children[i] : OwnWindow(display, children[i], processProperty);
        X11.Free(children);
        return found;
    }

    private static nint ProcessOf(nint display, nint window, nint property)
    {
        nint type, count, left;
        int format;
        nint* value = null;
        X11.GetWindowProperty(display, window, property, 0, 1, 0, Cardinal, &type, &format, &count, &left, &value);
        var process = value != null && count == 1 ? *value : 0;
        if (value != null) X11.Free(value);
        return process;
    }
}
