using Quellmarch.Command;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Finds the parts of the screen that the HUD's panels currently cover.</summary>
internal static class HudPanels
{
    private const float Gap = 12; // between a banner and the edge of the screen or other panels

    private static readonly List<RectTransform> found = [];

    /// <summary>Appends the area of each visible panel and button, in screen points. Panels that have slid out are outside the screen.</summary>
    public static void CollectAreas(SceneObject canvas, List<Rect> into)
    {
        found.Clear();
        CollectPanels(canvas, found);
        foreach (var panel in found) into.Add(GetScreenArea(panel));
    }

    /// <summary>Appends each visible panel and button. Tooltips don't count, because they come and go with the pointer, and
    /// neither do speech bubbles: they move with the view.</summary>
    public static void CollectPanels(SceneObject canvas, List<RectTransform> into)
    {
        for (var i = 0; i < canvas.Transform.ChildCount; i++)
        {
            var panel = canvas.Transform.Child(i).Object;
            if (panel.Get<HotkeyTooltipViewScript>() != null || panel.Get<UnitDialog>() != null) continue;
            // Panels are below objects without a size. An object with a size at this level covers the whole window.
            if (FindSeenRect(panel) is { Exists: true } rect && rect.Size == Vector2.Zero) CollectParts(panel, into);
        }
    }

    /// <summary>Finds the nearest place where an area is completely visible. If there is none, panels may cover it.</summary>
    public static Vector2 FindFreePlace(Rect area, Vector2 screen, List<Rect> panels)
    {
        var inside = Vector2.Clamp(area.Position, Vector2.Zero, Vector2.Max(screen - area.Size, Vector2.Zero));
        var (best, shortest) = (inside, float.PositiveInfinity);
        // The nearest place either touches an edge of the screen or of a panel, or is the original one.
        for (var i = -1; i < 2 * panels.Count; i++)
        {
            for (var j = -1; j < 2 * panels.Count; j++)
            {
                var place = new Vector2(
                    i < 0 ? inside.X : i % 2 == 0 ? panels[i / 2].X - area.Width : panels[i / 2].Right,
                    j < 0 ? inside.Y : j % 2 == 0 ? panels[j / 2].Y - area.Height : panels[j / 2].Top);
                var way = Vector2.DistanceSquared(place, area.Position);
                if (way < shortest && IsFree(new Rect(place.X, place.Y, area.Width, area.Height), screen, panels)) (best, shortest) = (place, way);
            }
        }
        return best;
    }

    /// <summary>Finds room for a banner at the lower edge of the screen.</summary>
    public static Vector2 FindLowPlace(Rect area, RectTransform banner)
    {
        found.Clear();
        if (UniqueGameObjects.GetGameCanvas() is { } canvas) CollectPanels(canvas, found);
        var areas = new List<Rect>();
        foreach (var panel in found)
            if (panel != banner) areas.Add(GetScreenArea(panel).Grown(Gap));
        MapTexts.CollectAreas(areas);
        return FindFreePlace(new Rect(area.X, Gap, area.Width, area.Height), new Vector2(Screen.Width, Screen.Height), areas);
    }

    public static Rect GetScreenArea(RectTransform rect)
    {
        var (place, scale, area) = (rect.Transform.Position, rect.Transform.WorldScale, rect.Area);
        return new Rect(place.X + area.X * scale.X, place.Y + area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
    }

    private static bool IsFree(Rect area, Vector2 screen, List<Rect> panels)
    {
        var middle = area.Grown(-1); // panels that only touch the area don't count
        return middle.X >= -1 && middle.Y >= -1 && middle.Right <= screen.X && middle.Top <= screen.Y && !panels.Exists(panel => panel.Overlaps(middle));
    }

    private static void CollectParts(SceneObject panel, List<RectTransform> into)
    {
        for (var i = 0; i < panel.Transform.ChildCount; i++)
        {
            var part = panel.Transform.Child(i).Object;
            var rect = FindSeenRect(part);
            if (rect == null) continue;
            if (rect.Size == Vector2.Zero) CollectParts(part, into);
            else into.Add(rect);
        }
    }

    private static RectTransform? FindSeenRect(SceneObject o) =>
        !o.ActiveSelf || o.Get<CanvasGroup>() is { } group && group.Alpha == 0 ? null : o.Get<RectTransform>();
}
