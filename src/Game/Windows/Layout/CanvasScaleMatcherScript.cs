using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Windows;

/// <summary>
/// Fits the interface to the window: its height always holds the 768 units for which all was laid out, and a window that is
/// narrower than 4:3 shows more of it instead of cutting the sides.
/// </summary>
public sealed class CanvasScaleMatcherScript : Component
{
    public const float maxAspectConstantSupported = 1.8f;

    /// <summary>Something else fits this scene.</summary>
    public bool ignoreCanvasMatcher;

    private static bool IsNarrow => Screen.Aspect < Screen.Reference.X / Screen.Reference.Y;

    /// <summary>Much wider than high, or the other way round.</summary>
    public static bool IsSpecialAspectRatioStatic() => Math.Max(Screen.Aspect, 1 / Screen.Aspect) > maxAspectConstantSupported;

    public bool ShouldMatchCanvas() => !ignoreCanvasMatcher && IsSpecialAspectRatioStatic();

    public void MatchCanvas()
    {
        var match = IsNarrow ? 0 : 1;
        if (!ignoreCanvasMatcher && Screen.Match != match) Screen.Match = match;
    }

    protected override void OnCreate() => MatchCanvas();

    // The player may draw the window to any shape.
    protected override void OnFrame() => MatchCanvas();
}
