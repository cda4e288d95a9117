using Quellmarch.Command;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>
/// Small texts about something on the map, which banners shouldn't cover: hints, speech bubbles and explanations, also those of a ring's buttons.
/// </summary>
internal static class MapTexts
{
    private static readonly List<ContextPopupTextScript> hints = [];
    private static readonly List<UnitDialogAnimatorCanvas> bubbles = [];
    private static readonly List<HotkeyTooltipViewScript> explanations = [];
    private static readonly List<QuickMenuActionTooltipBehaviour> tooltips = [];

    /// <summary>Appends the area of each visible text, in screen points.</summary>
    public static void CollectAreas(List<Rect> into)
    {
        hints.Clear();
        bubbles.Clear();
        explanations.Clear();
        tooltips.Clear();
        SceneObject.FindAll(hints);
        SceneObject.FindAll(bubbles);
        SceneObject.FindAll(explanations);
        SceneObject.FindAll(tooltips);
        foreach (var hint in hints)
            if (hint.IsShowing && hint.dataSquare.Alpha > 0) Add(hint.dataSquare, into);
        foreach (var bubble in bubbles)
            if (bubble.canvasGroup.Alpha > 0) Add(bubble.canvasGroup, into);
        foreach (var explanation in explanations)
            if (explanation.IsOnBattlefield) Add(explanation.content, into);
        foreach (var tooltip in tooltips)
            if (tooltip.Object.ActiveInScene) Add(tooltip.tooltipTransform, into);
    }

    private static void Add(Component box, List<Rect> into) => into.Add(HudPanels.GetScreenArea(RectTransform.Of(box.Object)));
}
