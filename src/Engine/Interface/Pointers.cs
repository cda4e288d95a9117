using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>The mouse and the fingers as the interface sees them.</summary>
public static class Pointers
{
    private const double LongestFrame = 0.2; // with less, slow computers would ignore clicks on what has been there for a while

    private static readonly Pointer[] pointers = CreateAll();
    private static double updatedAt;

    /// <summary>A press becomes a drag after this many reference pixels of movement.</summary>
    public static float DragThreshold { get; set; } = 10;

    /// <summary>When off, the interface receives no pointer events, and everything that was begun ends.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>Real time, but a long frame hardly counts: nobody sees anything new in the meantime.</summary>
    internal static double Now { get; private set; }

    /// <summary>
    /// The foremost object at a point of the screen that takes a press of this mouse button; 0 is the left one. If null, the press belongs to the
    /// world.
    /// </summary>
    public static SceneObject? At(Vector2 screen, int button = 0)
    {
        var hit = CanvasRay.Cast(screen, out var canvas);
        if (hit == null) return null;
        return canvas!.SharesPresses && (button != 0 || !Pointer.CanPress(hit.Object)) ? null : hit.Object;
    }

    /// <summary>Whether that finger, or the mouse, is on the interface or began its press there.</summary>
    public static bool IsOverInterface(int id = 0) => pointers[id].IsOverInterface;

    internal static void Reset()
    {
        foreach (var pointer in pointers) pointer.Forget();
        updatedAt = 0;
        DragThreshold = 10;
        Enabled = true;
    }

    internal static void Update()
    {
        Now += Math.Min(Time.RealTime - updatedAt, LongestFrame);
        updatedAt = Time.RealTime;
        if (!Enabled)
        {
            foreach (var pointer in pointers) pointer.Leave();
            return;
        }

        var hasMouse = true;
        var touches = Input.Touches; // an index loop allocates nothing
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (touch.Id == 0) hasMouse = false;
            pointers[touch.Id].Touch(touch);
        }

        foreach (var pointer in pointers)
            if (pointer.IsDown && !IsTouching(pointer.Id)) pointer.Leave();
        if (hasMouse) pointers[0].Hover(Input.Pointer, Input.Wheel);
    }

    private static bool IsTouching(int id)
    {
        var touches = Input.Touches;
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].Id == id) return true;
        return false;
    }

    private static Pointer[] CreateAll()
    {
        var all = new Pointer[InputFeed.MaxFingers];
        for (var i = 0; i < all.Length; i++) all[i] = new Pointer(i);
        return all;
    }
}
