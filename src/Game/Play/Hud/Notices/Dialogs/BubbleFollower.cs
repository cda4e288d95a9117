using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// Keeps a speech bubble beside its speaker, and its arrow points at him. It isn't cut off at the window's edge or behind a panel while any of him is in sight.
/// </summary>
public sealed class BubbleFollower : RectTransformFollower
{
    // Screen points.
    private const float Gap = 20; // between the box and the edge, with room for the arrow
    private const float Corner = 28; // the arrow isn't on the round corners
    private const float ArrowDepth = 5.5f; // from the box to the arrow's middle

    /// <summary>Its center is at the place of this object.</summary>
    public RectTransform box = null!;

    /// <summary>The box isn't drawn while this is 0.</summary>
    public CanvasGroup visibility = null!;

    /// <summary>Its picture points to the left.</summary>
    public RectTransform arrow = null!;

    /// <summary>The speaker's middle, which the arrow points at, from his place on the screen. He is about twice as large.</summary>
    public Vector2 mouth;

    private WordsPlace words = null!;
    private bool wasVisible;

    protected override void OnCreate() => words = new WordsPlace(box.Object, staysAbove: false, mouth);

    protected override void OnLateFrame()
    {
        var isVisible = visibility.Alpha > 0;
        if (isVisible) base.OnLateFrame(); // most of the time, nobody speaks
        wasVisible = isVisible;
    }

    protected override Vector2 FindPlace(Vector2 source)
    {
        var window = new Vector2(Screen.Width, Screen.Height);
        var size = new Vector2(mouth.Length());
        var near = Vector2.Clamp(source + mouth, -size, window + size) - mouth;
        var area = Settle(Rect.Around(near + positionOffset, box.Size * targetTransform!.Transform.WorldScale.ToVector2()));
        if (wasVisible) words.Update(area, sourceTransform!);
        else words.Choose(area, sourceTransform!);
        if (words.Shift != Vector2.Zero) area = Settle(Rect.Around(area.Center + words.Shift, area.Size));
        var place = area.Center;
        PointTo(near + mouth - place);
        return place + source - near;
    }

    private static Rect Settle(Rect area)
    {
        var place = ScreenPlan.BesidePanels.FindFreePlace(area, Gap);
        return area with { X = place.X, Y = place.Y };
    }

    private void PointTo(Vector2 way)
    {
        var half = box.Size / 2;
        var along = Vector2.Clamp(way, new Vector2(Corner) - half, half - new Vector2(Corner));
        var isBeside = Math.Abs(way.X) * half.Y > Math.Abs(way.Y) * half.X;
        arrow.AnchoredPosition = isBeside ? new Vector2(MathF.CopySign(half.X + ArrowDepth, way.X), along.Y)
            : new Vector2(along.X, MathF.CopySign(half.Y + ArrowDepth, way.Y));
        arrow.Transform.LocalAngle = (isBeside, isBeside ? way.X > 0 : way.Y > 0) switch
        {
            (true, true) => 180,
            (true, false) => 0,
            (false, true) => -90,
            (false, false) => 90,
        };
    }
}
