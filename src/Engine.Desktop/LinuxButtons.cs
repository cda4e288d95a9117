using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>Reads the mouse buttons along with the window library, as their events arrive on its connection.</summary>
internal static unsafe class LinuxButtons
{
    private const int Pressed = 4, Released = 5;
    private const int WheelUp = 4, WheelDown = 5, LastWheel = 7, OtherButtons = 8;

    private static delegate* unmanaged<nint, X11.ButtonEvent*, nint, int> convertPress, convertRelease;

    /// <summary>False if there is nothing to listen to.</summary>
    public static bool Listen()
    {
        var display = X11.CurrentDisplay();
        if (display == 0 || convertPress != null) return display != 0;
        convertPress = X11.ConvertEvents(display, Pressed, &ReadPress);
        convertRelease = X11.ConvertEvents(display, Released, &ReadRelease);
        return true;
    }

    [UnmanagedCallersOnly]
    private static int ReadPress(nint display, X11.ButtonEvent* next, nint received)
    {
        var isForQueue = convertPress(display, next, received);
        if (next->Button is WheelUp or WheelDown) ButtonReports.Turn(next->Button == WheelUp ? 1 : -1);
        else Report(next, down: true);
        return isForQueue;
    }

    [UnmanagedCallersOnly]
    private static int ReadRelease(nint display, X11.ButtonEvent* next, nint received)
    {
        var isForQueue = convertRelease(display, next, received);
        Report(next, down: false);
        return isForQueue;
    }

    private static void Report(X11.ButtonEvent* report, bool down)
    {
        Key? button = report->Button switch
        {
            1 => Key.Mouse0,
            2 => Key.Mouse2,
            3 => Key.Mouse1,
            <= LastWheel => null,
            _ => Key.Mouse3 + (report->Button - OtherButtons),
        };
        if (button is <= Key.Mouse6) ButtonReports.Add(button.Value, down, report->X, report->Y);
    }
}
