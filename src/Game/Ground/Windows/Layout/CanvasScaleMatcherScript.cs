using Quellmarch.Engine.Drawing;

namespace Quellmarch.Windows;

/// <summary>
/// Fits the interface to the window. Its height always corresponds to the 768 units of the design; a window narrower than 4:3 shows a
/// larger area instead of cutting off the sides.
/// </summary>
public sealed class CanvasScaleMatcherScript : Component
{
    public const float maxAspectConstantSupported = 1.8f;

    /// <summary>Something else does this in the current scene.</summary>
    public bool ignoreCanvasMatcher;

    private static bool IsNarrow => Screen.Aspect < Screen.Reference.X / Screen.Reference.Y;

    /// <summary>Whether the window is much wider than high, or the other way round.</summary>
    public static bool IsSpecialAspectRatioStatic() => Math.Max(Screen.Aspect, 1 / Screen.Aspect) > maxAspectConstantSupported;

    public bool ShouldMatchCanvas() => !ignoreCanvasMatcher && IsSpecialAspectRatioStatic();

    public void MatchCanvas()
    {
        var match = IsNarrow ? 0 : 1;
        if (!ignoreCanvasMatcher && Screen.Match != match) Screen.Match = match;
    }

    protected override void OnCreate() => MatchCanvas();

    // The player can resize the window at any time.
    protected override void OnFrame() => MatchCanvas();
}
