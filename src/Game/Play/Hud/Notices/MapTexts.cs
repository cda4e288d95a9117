using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Small texts about something on the map, which banners shouldn't cover: hints and speech bubbles.</summary>
internal static class MapTexts
{
    private static readonly List<ContextPopupTextScript> hints = [];
    private static readonly List<UnitDialogAnimatorCanvas> bubbles = [];
    private static readonly List<Rect> areas = [];

    /// <summary>True if one of them is in this part of the screen.</summary>
    public static bool IsOneIn(Rect area)
    {
        areas.Clear();
        CollectAreas(areas);
        foreach (var text in areas)
            if (text.Overlaps(area)) return true;
        return false;
    }

    /// <summary>Appends the area of each visible text, in screen points.</summary>
    public static void CollectAreas(List<Rect> into)
    {
        hints.Clear();
        bubbles.Clear();
        SceneObject.FindAll(hints);
        SceneObject.FindAll(bubbles);
        foreach (var hint in hints)
            if (hint.IsShowing) Add(hint.dataSquare, into);
        foreach (var bubble in bubbles) Add(bubble.canvasGroup, into);
    }

    private static void Add(CanvasGroup box, List<Rect> into)
    {
        if (box.Alpha > 0) into.Add(HudPanels.GetScreenArea(RectTransform.Of(box.Object)));
    }
}
