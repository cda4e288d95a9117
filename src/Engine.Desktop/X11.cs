using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>The few functions of Linux's display system that we call ourselves.</summary>
internal static unsafe partial class X11
{
    public const string Barriers = "libXfixes.so.3", Devices = "libXi.so.6"; // may be missing

    private const string Core = "libX11.so.6", Cursors = "libXcursor.so.1", Graphics = "libGL.so.1", Standard = "libc.so.6";

    /// <summary>Sets a variable of the environment that other libraries can read, too.</summary>
    [LibraryImport(Standard, EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetVariable(string name, string value, int replaces);

    [LibraryImport(Core, EntryPoint = "XOpenDisplay")]
    public static partial nint OpenDisplay(byte* name);

    [LibraryImport(Core, EntryPoint = "XDefaultRootWindow")]
    public static partial nint DefaultRootWindow(nint display);

    [LibraryImport(Core, EntryPoint = "XQueryExtension", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int QueryExtension(nint display, string name, int* opcode, int* firstEvent, int* firstError);

    [LibraryImport(Core, EntryPoint = "XkbGetState")]
    public static partial int GetKeyboardState(nint display, uint device, byte* state);

    [LibraryImport(Core, EntryPoint = "XkbKeycodeToKeysym")]
    public static partial nint KeySymbol(nint display, uint place, int layout, int level);

    [LibraryImport(Core, EntryPoint = "XFlush")]
    public static partial int Flush(nint display);

    /// <summary>Waits until everything sent so far is done, and its errors are handled.</summary>
    [LibraryImport(Core, EntryPoint = "XSync")]
    public static partial int Sync(nint display, int dropsEvents);

    /// <summary>Returns the function that did this before.</summary>
    [LibraryImport(Core, EntryPoint = "XSetErrorHandler")]
    public static partial delegate* unmanaged<nint, nint, int> SetErrorHandler(delegate* unmanaged<nint, nint, int> handler);

    /// <summary>Every event of that type passes through the function as it arrives. Returns the function that did this before.</summary>
    [LibraryImport(Core, EntryPoint = "XESetWireToEvent")]
    public static partial delegate* unmanaged<nint, ButtonEvent*, nint, int> ConvertEvents(
        nint display, int type, delegate* unmanaged<nint, ButtonEvent*, nint, int> convert);

    [LibraryImport(Core, EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Atom(nint display, string name, int onlyIfExists);

    [LibraryImport(Core, EntryPoint = "XGrabServer")]
    public static partial int GrabServer(nint display);

    [LibraryImport(Core, EntryPoint = "XUngrabServer")]
    public static partial int UngrabServer(nint display);

    [LibraryImport(Core, EntryPoint = "XQueryTree")]
    public static partial int QueryTree(nint display, nint window, nint* root, nint* parent, nint** children, uint* count);

    [LibraryImport(Core, EntryPoint = "XGetWindowProperty")]
    public static partial int GetWindowProperty(
        nint display, nint window, nint property, nint offset, nint length, int delete, nint type,
        nint* actualType, int* format, nint* count, nint* left, nint** value);

    [LibraryImport(Core, EntryPoint = "XSendEvent")]
    public static partial int SendEvent(nint display, nint window, int propagates, nint mask, WindowMessage* message);

    [LibraryImport(Core, EntryPoint = "XFree")]
    public static partial int Free(void* data);

    [LibraryImport(Core, EntryPoint = "XDefineCursor")]
    public static partial int DefineCursor(nint display, nint window, nint cursor);

    [LibraryImport(Core, EntryPoint = "XGrabPointer")]
    public static partial int GrabPointer(
        nint display, nint window, int ownerEvents, uint events, int pointerMode, int keyboardMode, nint confineTo, nint cursor, nint time);

    [LibraryImport(Core, EntryPoint = "XUngrabPointer")]
    public static partial int UngrabPointer(nint display, nint time);

    /// <summary>A line that the mouse only crosses in the given direction.</summary>
    [LibraryImport(Barriers, EntryPoint = "XFixesCreatePointerBarrier")]
    public static partial nint CreateBarrier(
        nint display, nint root, int x1, int y1, int x2, int y2, int direction, int deviceCount, int* devices);

    [LibraryImport(Barriers, EntryPoint = "XFixesDestroyPointerBarrier")]
    public static partial void DestroyBarrier(nint display, nint barrier);

    [LibraryImport(Devices, EntryPoint = "XListInputDevices")]
    public static partial InputDevice* ListInputDevices(nint display, int* count);

    [LibraryImport(Devices, EntryPoint = "XFreeDeviceList")]
    public static partial void FreeInputDevices(InputDevice* devices);

    [LibraryImport(Cursors, EntryPoint = "XcursorImageCreate")]
    public static partial CursorImage* CreateCursorImage(int width, int height);

    [LibraryImport(Cursors, EntryPoint = "XcursorImageDestroy")]
    public static partial void DestroyCursorImage(CursorImage* image);

    [LibraryImport(Cursors, EntryPoint = "XcursorImageLoadCursor")]
    public static partial nint LoadCursor(nint display, CursorImage* image);

    /// <summary>The connection that the window's OpenGL uses: the window library's own.</summary>
    [LibraryImport(Graphics, EntryPoint = "glXGetCurrentDisplay")]
    public static partial nint CurrentDisplay();

    [StructLayout(LayoutKind.Sequential)]
    public struct CursorImage
    {
        public uint Version, Size, Width, Height, TipX, TipY, Delay;
        public uint* Pixels; // premultiplied, alpha in the highest byte
    }

    [StructLayout(LayoutKind.Explicit, Size = 40)]
    public struct InputDevice
    {
        [FieldOffset(16)] public byte* Name;
    }

    [StructLayout(LayoutKind.Explicit)]
    public struct ButtonEvent
    {
        [FieldOffset(64)] public int X;
        [FieldOffset(68)] public int Y;
        [FieldOffset(84)] public int Button;
    }

    [StructLayout(LayoutKind.Explicit)]
    public struct FocusEvent
    {
        [FieldOffset(40)] public int Mode;
    }

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    public struct WindowMessage
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public nint Window;
        [FieldOffset(40)] public nint Kind;
        [FieldOffset(48)] public int Format;
        [FieldOffset(56)] public nint First;
        [FieldOffset(64)] public nint Second;
        [FieldOffset(80)] public nint Fourth;
    }
}
