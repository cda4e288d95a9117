namespace Quellmarch.Engine;

/// <summary>Controls the mouse pointer. The window follows within a frame; without a window this is only stored.</summary>
public static class MousePointer
{
    /// <summary>If null, the system's own arrow is shown.</summary>
    public static PointerPicture? Picture { get; set; }

    public static bool Visible { get; set; } = true;

    /// <summary>Keeps the pointer inside the window while the window has the focus.</summary>
    public static bool Held { get; set; }

    internal static void Reset() => (Picture, Visible, Held) = (null, true, false);
}
