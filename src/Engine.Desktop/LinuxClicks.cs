using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Counts presses of mouse buttons anywhere on the display. The window library only knows whether a button is down when it looks,
/// and taps on a touchpad are over by then.
/// </summary>
internal sealed unsafe partial class LinuxClicks
{
    private const int AllPointers = 1, RawButtonPress = 15, GenericEvent = 35, MostButtons = 32;

    private readonly nint display;
    private readonly int extension;
    private readonly byte[] mapping = new byte[MostButtons]; // left-handed people swap buttons
    private readonly int[] counts = new int[byte.MaxValue + 1];

    private LinuxClicks(nint display, int extension)
    {
        (this.display, this.extension) = (display, extension);
        fixed (byte* map = mapping) XGetPointerMapping(display, map, MostButtons);

        var events = stackalloc byte[4];
        events[RawButtonPress / 8] = 1 << RawButtonPress % 8;
        var mask = new EventMask { Device = AllPointers, Length = 4, Events = events };
        XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        XFlush(display);
    }

    /// <summary>Null where the system can't tell.</summary>
    public static LinuxClicks? Begin()
    {
        if (!OperatingSystem.IsLinux()) return null;
        var display = XOpenDisplay(null);
        int opcode, ignored, major = 2, minor = 2;
        if (display == 0 || XQueryExtension(display, "XInputExtension", &opcode, &ignored, &ignored) == 0) return null;
        return XIQueryVersion(display, &major, &minor) == 0 ? new LinuxClicks(display, opcode) : null;
    }

    /// <summary>Presses since the last time that it was asked for this button: 0 left, 1 right, 2 middle.</summary>
    public int Take(int button)
    {
        Read();
        var number = button switch { 0 => 1, 1 => 3, _ => 2 };
        var count = counts[number];
        counts[number] = 0;
        return count;
    }

    private void Read()
    {
        while (XPending(display) > 0)
        {
            Event next;
            XNextEvent(display, &next);
            if (next.Type != GenericEvent || next.Extension != extension || XGetEventData(display, &next) == 0) continue;
            var pressed = next.Data->Button;
            if (next.Kind == RawButtonPress && pressed is > 0 and <= MostButtons) counts[mapping[pressed - 1]]++;
            XFreeEventData(display, &next);
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask
    {
        public int Device, Length;
        public byte* Events;
    }

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Event
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public int Extension;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public RawEvent* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct RawEvent
    {
        [FieldOffset(56)] public int Button;
    }

    [LibraryImport("libX11.so.6")] private static partial nint XOpenDisplay(byte* name);
    [LibraryImport("libX11.so.6")] private static partial nint XDefaultRootWindow(nint display);
    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, int* opcode, int* firstEvent, int* firstError);
    [LibraryImport("libX11.so.6")] private static partial int XGetPointerMapping(nint display, byte* map, int length);
    [LibraryImport("libX11.so.6")] private static partial int XFlush(nint display);
    [LibraryImport("libX11.so.6")] private static partial int XPending(nint display);
    [LibraryImport("libX11.so.6")] private static partial int XNextEvent(nint display, Event* next);
    [LibraryImport("libX11.so.6")] private static partial int XGetEventData(nint display, Event* cookie);
    [LibraryImport("libX11.so.6")] private static partial void XFreeEventData(nint display, Event* cookie);
    [LibraryImport("libXi.so.6")] private static partial int XIQueryVersion(nint display, int* major, int* minor);
    [LibraryImport("libXi.so.6")] private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
