namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Counts presses of mouse buttons anywhere on the display; a wheel notch counts as one too. The window library only sees whether
/// a button is down when it looks, and a touchpad tap is over by then.
/// </summary>
internal sealed unsafe class LinuxClicks
{
    public const int WheelUp = 4, WheelDown = 5;

    private const int AllPointers = 1, RawButtonPress = 15, GenericEvent = 35, MostButtons = 32;

    private readonly nint display;
    private readonly int extension;
    private readonly byte[] mapping = new byte[MostButtons]; // left-handed people swap buttons
    private readonly int[] counts = new int[byte.MaxValue + 1];

    private LinuxClicks(nint display, int extension)
    {
        (this.display, this.extension) = (display, extension);
        fixed (byte* map = mapping) X11.GetPointerMapping(display, map, MostButtons);

        var events = stackalloc byte[4];
        events[RawButtonPress / 8] = 1 << RawButtonPress % 8;
        var mask = new X11.EventMask { Device = AllPointers, Length = 4, Events = events };
        X11.SelectInputEvents(display, X11.DefaultRootWindow(display), &mask, 1);
        X11.Flush(display);
    }

    /// <summary>The system's numbers for the left, right and middle buttons.</summary>
    public static ReadOnlySpan<byte> Buttons => [1, 3, 2];

    /// <summary>Null if the system can't report presses.</summary>
    public static LinuxClicks? Begin()
    {
        var display = LinuxDisplay.Connection;
        int opcode, ignored, major = 2, minor = 2;
        if (display == 0 || X11.QueryExtension(display, "XInputExtension", &opcode, &ignored, &ignored) == 0) return null;
        return X11.QueryInputVersion(display, &major, &minor) == 0 ? new LinuxClicks(display, opcode) : null;
    }

    /// <summary>Presses of this button since the last call.</summary>
    public int Take(int button)
    {
        Read();
        var count = counts[button];
        counts[button] = 0;
        return count;
    }

    private void Read()
    {
        while (X11.Pending(display) > 0)
        {
            X11.Event next;
            X11.NextEvent(display, &next);
            if (next.Type != GenericEvent || next.Extension != extension || X11.GetEventData(display, &next) == 0) continue;
            var pressed = next.Data->Button;
            if (next.Kind == RawButtonPress && pressed is > 0 and <= MostButtons) counts[mapping[pressed - 1]]++;
            X11.FreeEventData(display, &next);
        }
    }
}
