using Quellmarch.Command;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Finds the parts of the screen that the HUD's panels currently cover.</summary>
internal static class HudPanels
{
    private static readonly List<RectTransform> found = [];

    /// <summary>Appends the area of each visible panel and button, in screen points. Panels that have slid out are outside the screen.</summary>
    public static void CollectAreas(List<Rect> into)
    {
        FindPanels();
        foreach (var panel in found) into.Add(GetScreenArea(panel));
    }

    /// <summary>The same without words of somebody on the field, which move with the view.</summary>
    public static void CollectFixedAreas(List<Rect> into)
    {
        FindPanels();
        foreach (var panel in found)
            if (panel.Transform.Parent!.Object.Get<ContextPopupTextScript>() is not { IsInWorld: true }) into.Add(GetScreenArea(panel));
    }

    /// <summary>The same for a sign that is one of them itself.</summary>
    public static void CollectOtherAreas(SceneObject sign, List<Rect> into)
    {
        FindPanels();
        foreach (var panel in found)
            if (panel.Object != sign) into.Add(GetScreenArea(panel));
    }

    /// <summary>The same without panels that make room for a ring of buttons, such as banners.</summary>
    public static void CollectAreasThatStay(List<Rect> into)
    {
        FindPanels();
        foreach (var panel in found)
            if (!MakesRoomForRing(panel)) into.Add(GetScreenArea(panel));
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

    /// <summary>Appends the explanation of the button under the pointer, if there is one.</summary>
    public static void CollectTooltip(List<Rect> into)
    {
        if (SceneObject.FindFirst<HotkeyTooltipViewScript>() is { } tooltip) into.Add(GetScreenArea(tooltip.content));
    }

    public static Rect GetScreenArea(RectTransform rect)
    {
        var (place, scale, area) = (rect.Transform.Position, rect.Transform.WorldScale, rect.Area);
        return new Rect(place.X + area.X * scale.X, place.Y + area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
    }

    private static bool MakesRoomForRing(RectTransform panel) =>
        panel.Get<MakesRoomForRingScript>() != null || panel.Get<StepsAsideForRingScript>() != null || panel.Get<NotificationViewScript>() != null;

    private static void FindPanels()
    {
        found.Clear();
        if (UniqueGameObjects.GetGameCanvas() is { } canvas) CollectPanels(canvas, found);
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
        !o.ActiveSelf || o.Get<CanvasGroup>() is { } group && group.Alpha == 0 || IsOnlyForPointer(o) ? null : o.Get<RectTransform>();

    /// <summary>Panels have such areas over them while they slide.</summary>
    private static bool IsOnlyForPointer(SceneObject o) => o.Transform.ChildCount == 0 && o.Get<Image>() is { } image && image.Alpha == 0;
}
