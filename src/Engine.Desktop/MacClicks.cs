using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Notes when a mouse button goes down on a Mac. The window library only knows its last state before a frame, and a tap on a trackpad is over
/// by then.
/// </summary>
internal static unsafe class MacClicks
{
    private static readonly bool[] pressed = new bool[2]; // left and right
    private static delegate* unmanaged<nint, nint, nint, void> pressLeft, pressRight;

    public static void Listen()
    {
        if (pressLeft != null) return;
        var view = ObjectiveC.Class("GLFWContentView");
        pressLeft = ObjectiveC.Replace(view, ObjectiveC.Method("mouseDown:"), &PressLeft, ObjectiveC.OneObject);
        pressRight = ObjectiveC.Replace(view, ObjectiveC.Method("rightMouseDown:"), &PressRight, ObjectiveC.OneObject);
    }

    /// <summary>Whether the button has gone down since the last call.</summary>
    public static bool Take(int button)
    {
        if (button >= pressed.Length || !pressed[button]) return false;
        pressed[button] = false;
        return true;
    }

    [UnmanagedCallersOnly]
    private static void PressLeft(nint view, nint method, nint press)
    {
        pressed[0] = true;
        pressLeft(view, method, press);
    }

    [UnmanagedCallersOnly]
    private static void PressRight(nint view, nint method, nint press)
    {
        pressed[1] = true;
        pressRight(view, method, press);
    }
}
