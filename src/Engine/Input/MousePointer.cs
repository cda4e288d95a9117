namespace Quellmarch.Engine;

/// <summary>What the game wants of the mouse pointer. The window follows within a frame; headless it is only remembered.</summary>
public static class MousePointer
{
    /// <summary>Null is the system's own arrow.</summary>
    public static PointerPicture? Picture { get; set; }

    public static bool Visible { get; set; } = true;

    /// <summary>Can't leave the window while that has the focus.</summary>
    public static bool Held { get; set; }

    internal static void Reset() => (Picture, Visible, Held) = (null, true, false);
}
