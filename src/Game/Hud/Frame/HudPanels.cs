using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Tells what of the screen the HUD's panels cover now.</summary>
internal static class HudPanels
{
    /// <summary>Appends the area of each plate and button that is seen, in points of the screen. What slid away lies beside it.</summary>
    public static void CollectAreas(SceneObject canvas, List<Rect> into)
    {
        for (var i = 0; i < canvas.Transform.ChildCount; i++)
        {
            var panel = canvas.Transform.Child(i).Object;
            // Panels hang on objects without a size. What has one there lies over the whole window.
            if (FindSeenRect(panel) is var rect && rect != null && rect.Size == Vector2.Zero) CollectParts(panel, into);
        }
    }

    private static void CollectParts(SceneObject panel, List<Rect> into)
    {
        for (var i = 0; i < panel.Transform.ChildCount; i++)
        {
            var part = panel.Transform.Child(i).Object;
            var rect = FindSeenRect(part);
            if (rect == null) continue;
            if (rect.Size == Vector2.Zero) CollectParts(part, into);
            else into.Add(GetScreenArea(rect));
        }
    }

    private static RectTransform? FindSeenRect(SceneObject o) =>
        !o.ActiveSelf || o.Get<CanvasGroup>() is var group && group != null && group.Alpha == 0 ? null : o.Get<RectTransform>();

    private static Rect GetScreenArea(RectTransform rect)
    {
        var (place, scale, area) = (rect.Transform.Position, rect.Transform.WorldScale, rect.Area);
        return new Rect(place.X + area.X * scale.X, place.Y + area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
    }
}
