using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>A key, a mouse button or a finger in this frame.</summary>
internal readonly record struct ButtonState(bool Held, bool Pressed, bool Released);

/// <summary>
/// Turns reports into frames. A button changes at most once a frame, and later reports of it wait, so even a press shorter than a
/// frame is seen by all code. A mouse button is reported after everything before it and with the pointer where it was then, even if the
/// frame comes late.
/// </summary>
internal static class InputState
{
    public const int FirstFinger = 512; // above all keys

    private static readonly ButtonState[] buttons = new ButtonState[FirstFinger + InputFeed.MaxFingers];
    private static readonly List<(int Button, bool Down, Vector2 Pointer)> waiting = [];
    private static readonly List<int> changed = [];
    private static readonly TouchList touchList = new();

    public static Dictionary<Key, string?> Labels { get; } = [];
    public static List<Key> PressedKeys { get; } = [];
    public static double LastPress { get; private set; } = double.NegativeInfinity;
    public static IReadOnlyList<Touch> Touches => touchList.Touches;
    public static bool HasFingers => touchList.HasFingers;
    public static Vector2 Pointer { get; private set; }
    public static float Wheel { get; private set; }
    public static string Typed { get; private set; } = "";

    public static Vector2 NextPointer { get; set; }
    public static float NextWheel { get; set; }
    public static string NextTyped { get; set; } = "";
    public static Vector2[] NextFingers { get; } = new Vector2[InputFeed.MaxFingers];

    public static ButtonState Button(int number) => buttons[number];

    public static void Queue(int button, bool down)
    {
        // Ignores keys that the game has no name for: a binding that isn't set would react to all of them.
        if (button != (int)Key.None) waiting.Add((button, down, NextPointer));
    }

    public static void BeginFrame()
    {
        foreach (var button in changed) buttons[button] = new ButtonState(buttons[button].Held, false, false);
        changed.Clear();
        PressedKeys.Clear();

        Pointer = TakeReports() ?? NextPointer;
        if (PressedKeys.Count > 0) LastPress = Time.Now;
        (Wheel, Typed) = (NextWheel, NextTyped);
        (NextWheel, NextTyped) = (0, "");
        touchList.Update(Pointer, NextFingers);
    }

    public static void Reset()
    {
        Array.Clear(buttons);
        Array.Clear(NextFingers);
        waiting.Clear();
        changed.Clear();
        PressedKeys.Clear();
        LastPress = double.NegativeInfinity;
        touchList.Clear();
        Input.Multitouch = true;
        Pointer = NextPointer = default;
        Wheel = NextWheel = 0;
        Typed = NextTyped = "";
    }

    /// <summary>Where the pointer was at the first change of a mouse button that is or was due; null if there is none.</summary>
    private static Vector2? TakeReports()
    {
        Vector2? place = null;
        var left = 0;
        for (var i = 0; i < waiting.Count; i++)
        {
            var report = waiting[i];
            var isMouse = report.Button is >= (int)Key.Mouse0 and <= (int)Key.Mouse6;
            var isInTurn = report.Button >= FirstFinger || place == null && !(isMouse && left > 0);
            if (!isInTurn || !Take(report.Button, report.Down)) waiting[left++] = report;
            if (isMouse) place ??= report.Pointer;
        }
        waiting.RemoveRange(left, waiting.Count - left);
        return place;
    }

    /// <summary>False when the report has to wait for the next frame.</summary>
    private static bool Take(int button, bool down)
    {
        if (changed.Contains(button)) return false;
        if (buttons[button].Held == down) return true;

        buttons[button] = new ButtonState(down, down, !down);
        changed.Add(button);
        if (down && button < FirstFinger) PressedKeys.Add((Key)button);
        return true;
    }
}
