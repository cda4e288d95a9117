using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>The little that we ask of Linux's display system ourselves.</summary>
internal static unsafe partial class X11
{
    private const string Core = "libX11.so.6", Input = "libXi.so.6";

    [LibraryImport(Core, EntryPoint = "XOpenDisplay")]
    public static partial nint OpenDisplay(byte* name);

    [LibraryImport(Core, EntryPoint = "XDefaultRootWindow")]
    public static partial nint DefaultRootWindow(nint display);

    [LibraryImport(Core, EntryPoint = "XQueryExtension", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int QueryExtension(nint display, string name, int* opcode, int* firstEvent, int* firstError);

    [LibraryImport(Core, EntryPoint = "XGetPointerMapping")]
    public static partial int GetPointerMapping(nint display, byte* map, int length);

    [LibraryImport(Core, EntryPoint = "XFlush")]
    public static partial int Flush(nint display);

    [LibraryImport(Core, EntryPoint = "XPending")]
    public static partial int Pending(nint display);

    [LibraryImport(Core, EntryPoint = "XNextEvent")]
    public static partial int NextEvent(nint display, Event* next);

    [LibraryImport(Core, EntryPoint = "XGetEventData")]
    public static partial int GetEventData(nint display, Event* cookie);

    [LibraryImport(Core, EntryPoint = "XFreeEventData")]
    public static partial void FreeEventData(nint display, Event* cookie);

    [LibraryImport(Input, EntryPoint = "XIQueryVersion")]
    public static partial int QueryInputVersion(nint display, int* major, int* minor);

    [LibraryImport(Input, EntryPoint = "XISelectEvents")]
    public static partial int SelectInputEvents(nint display, nint window, EventMask* masks, int count);

    [StructLayout(LayoutKind.Sequential)]
    public struct EventMask
    {
        public int Device, Length;
        public byte* Events;
    }

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    public struct Event
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public int Extension;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public RawEvent* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    public struct RawEvent
    {
        [FieldOffset(56)] public int Button;
    }
}
