using System.Numerics;

namespace Quellmarch.Engine.Drawing;

/// <summary>
/// The window's size. The game uses one unit for layout, drawing and pointers: the reference pixel of a 1024 x 768 screen. Points
/// count from the lower left. Real pixels only matter for things that must look sharp.
/// </summary>
public static class Screen
{
    private static float match = 1;

    public static Vector2 Reference { get; } = new(1024, 768);

    /// <summary>0 fits the reference width to the window, 1 the height; values in between weigh both.</summary>
    public static float Match
    {
        get => match;
        set
        {
            match = Math.Clamp(value, 0, 1);
            Resize(PixelWidth, PixelHeight);
        }
    }

    public static int PixelWidth { get; private set; } = 1024;
    public static int PixelHeight { get; private set; } = 768;

    /// <summary>Real pixels per reference pixel.</summary>
    public static float PixelsPerUnit { get; private set; } = 1;

    public static float Width => PixelWidth / PixelsPerUnit;
    public static float Height => PixelHeight / PixelsPerUnit;
    public static float Aspect => (float)PixelWidth / PixelHeight;

    /// <summary>Width by height of the display that has the window. Without a window, no display is too narrow for anything.</summary>
    public static float DisplayAspect { get; set; } = float.PositiveInfinity;

    /// <summary>Dots per inch.</summary>
    public static float Dpi { get; set; } = 96;

    /// <summary>The longest side that a texture may have, in pixels. Every card that can run the game's shaders supports this.</summary>
    public static int MaxTextureSize => 8192;

    /// <summary>The window follows within a frame. Without a window, the value is only stored.</summary>
    public static bool FullScreen { get; set; }

    /// <summary>Whether the player's keys go to this window. Always true without a window.</summary>
    public static bool Focused { get; set; } = true;

    /// <summary>Null when nothing is shown: then no draw lists are built.</summary>
    public static IDrawingDevice? Device { get; set; }

    internal static void Reset()
    {
        (match, DisplayAspect) = (1, float.PositiveInfinity);
        Resize((int)Reference.X, (int)Reference.Y);
    }

    /// <summary>Called by the window; tests use it to try other shapes.</summary>
    public static void Resize(int pixelWidth, int pixelHeight)
    {
        PixelWidth = Math.Max(pixelWidth, 1);
        PixelHeight = Math.Max(pixelHeight, 1);
        var width = MathF.Log2(PixelWidth / Reference.X);
        var height = MathF.Log2(PixelHeight / Reference.Y);
        PixelsPerUnit = MathF.Pow(2, width + (height - width) * match);
    }
}
