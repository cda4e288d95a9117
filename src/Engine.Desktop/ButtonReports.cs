using System.Numerics;

namespace Quellmarch.Engine.Desktop;

/// <summary>A mouse button went down or up; the place is in the window's pixels, from its upper left.</summary>
internal readonly record struct ButtonReport(Key Button, bool Down, Vector2 Place);

/// <summary>
/// The presses and releases of mouse buttons as the system reports them to the window. The window library only keeps the last state
/// before each frame: it misses clicks that are over by then, and confuses their place with where the mouse went afterward.
/// </summary>
internal static class ButtonReports
{
    private static readonly Queue<ButtonReport> waiting = [];
    private static float turned;

    public static void Add(Key button, bool down, int x, int y) => waiting.Enqueue(new ButtonReport(button, down, new Vector2(x, y)));

    public static void Turn(float notches) => turned += notches;

    public static bool TryTake(out ButtonReport report) => waiting.TryDequeue(out report);

    /// <summary>All wheel notches since the last call; touchpads turn fractions of one. The library keeps only the last turn in a frame.</summary>
    public static float TakeWheel()
    {
        var all = turned;
        turned = 0;
        return all;
    }
}
