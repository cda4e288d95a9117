using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>
/// Who gives way to whom on the screen. Each line says what a kind of sign doesn't cover; how it moves is up to the sign. Only signs at the edge have lists
/// of their own, because those depend on what each one points at (<see cref="AvoidUIWarningScript"/>).
/// </summary>
internal sealed class ScreenPlan(params Action<List<Rect>>[] avoided)
{
    private const float Gap = 12; // around banners at the lower edge

    /// <summary>For a banner that has appeared. If the view moves what it leads to behind it, it stays: a click on it does the same.</summary>
    public static readonly ScreenPlan ForShownBanners = new(DecisiveTargets.CollectAreas, ProtectedUnits.CollectAreas, SeenThroughPanelsScript.CollectAreas,
        MapTexts.CollectAreas, QuickMenuCenterInsideScreenScript.CollectAreas);

    /// <summary>Also those of awards. Panels leave room for them.</summary>
    public static readonly ScreenPlan ForBanners = new(ForShownBanners.CollectAreas, BannerLinkScript.CollectAreas);

    /// <summary>For one that is about to appear. Afterwards, those texts avoid it.</summary>
    public static readonly ScreenPlan ForNewBanners = new(ForBanners.CollectAreas, BesidePanelsScript.CollectAreas);

    /// <summary>Speech bubbles and other words of someone on the field, which also keep beside panels.</summary>
    public static readonly ScreenPlan ForWords = new(DecisiveTargets.CollectAreas, ProtectedUnits.CollectAreas, SeenThroughPanelsScript.CollectAreas);

    public static readonly ScreenPlan BesidePanels = new(HudPanels.CollectAreas);

    /// <summary>What is behind one of these is out of sight.</summary>
    public static readonly ScreenPlan BesideFixedPanels = new(HudPanels.CollectFixedAreas);

    /// <summary>Rings of buttons. While a ring is open there, the list of goals disappears, the clock steps aside, and banners leave.</summary>
    public static readonly ScreenPlan ForRings = new(HudPanels.CollectAreasThatStay);

    /// <summary>Texts on the battlefield about what has just happened, or why something can't be done.</summary>
    public static readonly ScreenPlan ForRemarks = new(HudPanels.CollectAreas, HudPanels.CollectTooltip, SeenThroughPanelsScript.CollectAreas,
        AvoidUIWarningScript.CollectAreas);

    /// <summary>Panels can't move, so they become transparent.</summary>
    public static readonly ScreenPlan ForPanels = new(SeenThroughPanelsScript.CollectAreas);

    private static readonly ScreenPlan forLowBanners = new(HudPanels.CollectAreas, ForBanners.CollectAreas);

    private readonly List<Rect> areas = [];

    /// <summary>Finds room for a banner at the lower edge of the screen.</summary>
    public static Vector2 FindLowPlace(Rect banner) => forLowBanners.FindFreePlace(banner with { Y = Gap }, Gap);

    /// <summary>True if a sign here covers nothing that it has to avoid.</summary>
    public bool IsFree(Rect sign) => IsFree(sign, LookAround());

    /// <summary>
    /// Finds the nearest place where a sign is completely visible and covers nothing that it has to avoid. If there is none, it may cover everything.
    /// </summary>
    /// <param name="gap">The free space around it.</param>
    public Vector2 FindFreePlace(Rect sign, float gap = 0) =>
        FindFreePlace(sign.Grown(gap), new Vector2(Screen.Width, Screen.Height), LookAround()) + new Vector2(gap);

    public static Vector2 FindFreePlace(Rect sign, Vector2 screen, List<Rect> taken)
    {
        var room = Vector2.Max(screen - sign.Size, Vector2.Zero);
        var inside = Vector2.Clamp(sign.Position, Vector2.Zero, room);
        var (best, shortest) = (inside, float.PositiveInfinity);
        // The nearest place either touches an edge of the screen or of an area, or is the original one.
        for (var i = -1; i < 2 * taken.Count; i++)
        {
            for (var j = -1; j < 2 * taken.Count; j++)
            {
                var place = new Vector2(
                    i < 0 ? inside.X : i % 2 == 0 ? taken[i / 2].X - sign.Width : taken[i / 2].Right,
                    j < 0 ? inside.Y : j % 2 == 0 ? taken[j / 2].Y - sign.Height : taken[j / 2].Top);
                var way = Vector2.DistanceSquared(place, sign.Position);
                if (way < shortest && place == Vector2.Clamp(place, Vector2.Zero, room) && IsFree(sign with { X = place.X, Y = place.Y }, taken))
                    (best, shortest) = (place, way);
            }
        }
        return best;
    }

    /// <summary>Appends everything that has to be avoided.</summary>
    public void CollectAreas(List<Rect> into)
    {
        foreach (var collect in avoided) collect(into);
    }

    /// <summary>What only touches the sign doesn't count.</summary>
    public static bool IsFree(Rect sign, List<Rect> taken)
    {
        var inner = sign.Grown(-1);
        foreach (var area in taken)
            if (area.Overlaps(inner)) return false;
        return true;
    }

    private List<Rect> LookAround()
    {
        areas.Clear();
        CollectAreas(areas);
        return areas;
    }
}
