using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>Places the rectangles of a canvas from the top down, once a frame, and tells buttons whether their groups let them work.</summary>
internal static class CanvasSettler
{
    public static void Settle(Canvas canvas)
    {
        canvas.FitView();
        canvas.Bounds = default;
        Settle(canvas.Transform, canvas, !canvas.IsOnScreen, default, interactable: true);
    }

    private static void Settle(Transform place, Canvas canvas, bool isInWorld, Rect area, bool interactable)
    {
        var around = area;
        area = default; // an object without a rectangle is a point
        if (place.Object.Get<CanvasGroup>() is CanvasGroup { Enabled: true } group) interactable &= group.Interactable;
        if (place.Object.Get<LayoutGroup>() is LayoutGroup { Enabled: true } layout) layout.Arrange();
        foreach (var component in place.Object.Components)
        {
            switch (component)
            {
                case RectTransform own:
                    area = own.Settle(around);
                    break;
                case Canvas inner when !ReferenceEquals(inner, canvas) && inner.Live:
                    canvas = inner;
                    canvas.Bounds = default;
                    canvas.JoinDrawing();
                    break;
                case Button button:
                    button.IsLetWork = interactable;
                    break;
            }
        }

        if (isInWorld) Include(canvas, area.Moved(place.ShownMatrix));
        for (var i = 0; i < place.ChildCount; i++)
        {
            var child = place.Child(i);
            if (child.Object.ActiveSelf) Settle(child, canvas, isInWorld, area, interactable);
        }
    }

    private static void Include(Canvas canvas, Rect area)
    {
        var all = canvas.Bounds;
        canvas.Bounds = all == default
            ? area
            : Rect.Between(Vector2.Min(new Vector2(all.X, all.Y), new Vector2(area.X, area.Y)),
                Vector2.Max(new Vector2(all.Right, all.Top), new Vector2(area.Right, area.Top)));
    }
}
