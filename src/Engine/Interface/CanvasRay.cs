using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>Finds what is under a point on the screen: the last thing drawn first, through all canvases from front to back.</summary>
internal static class CanvasRay
{
    private static readonly List<Canvas> fromFront = [];

    public static Graphic? Cast(Vector2 screen, out Canvas? canvas)
    {
        Canvases.ListFromFront(fromFront);
        foreach (var candidate in fromFront)
        {
            canvas = candidate;
            var point = ToCanvas(candidate, screen);
            if (!IsReachable(candidate, point)) continue;
            var hit = Cast(candidate.Transform, candidate, point);
            if (hit != null) return hit;
        }

        canvas = null;
        return null;
    }

    /// <summary>Converts from the screen to the units in which the canvas is drawn.</summary>
    public static Vector2 ToCanvas(Canvas? canvas, Vector2 screen) =>
        canvas != null && !canvas.IsOnScreen && canvas.EventCamera is { Exists: true } camera ? camera.ScreenToWorld(screen) : screen;

    /// <summary>Groups and masks around an inner canvas apply to it too.</summary>
    private static bool IsReachable(Canvas canvas, Vector2 point)
    {
        for (var t = canvas.Transform.Parent; !ReferenceEquals(t, null); t = t.Parent)
            foreach (var component in t.Object.Components)
                if (component is CanvasGroup { Enabled: true, BlocksPointer: false } || component is Mask { Enabled: true } && !Contains(t, point))
                    return false;
        return true;
    }

    private static Graphic? Cast(Transform place, Canvas canvas, Vector2 point)
    {
        Graphic? own = null;
        foreach (var component in place.Object.Components)
        {
            if (!component.Enabled) continue;
            switch (component)
            {
                case CanvasGroup { BlocksPointer: false }:
                case Mask when !Contains(place, point):
                case Canvas inner when !ReferenceEquals(inner, canvas) && inner.Live:
                    return null;
                case Graphic { TakesPointer: true } graphic:
                    own = graphic;
                    break;
            }
        }

        for (var i = place.ChildCount - 1; i >= 0; i--)
        {
            var child = place.Child(i);
            if (!child.Object.ActiveSelf) continue;
            var hit = Cast(child, canvas, point);
            if (hit != null) return hit;
        }

        return own != null && Contains(place, point) ? own : null;
    }

    private static bool Contains(Transform place, Vector2 point) =>
        Matrix3x2.Invert(place.Matrix, out var back) && RectTransform.Of(place.Object).Area.Contains(Vector2.Transform(point, back));
}
