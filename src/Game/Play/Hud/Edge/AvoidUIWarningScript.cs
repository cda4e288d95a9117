using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>Keeps arrows at the edge of the screen away from the HUD's panels, wherever those are in this window, and from each other.</summary>
public sealed class AvoidUIWarningScript : Component
{
    private const int MostPushes = 8; // there are panels beside and below each other
    private const float GlideSpeed = 900; // points per second
    private const float LongestSlide = 320; // an arrow that is farther along the edge would mislead
    private const float Still = 3; // points that its target may move before it follows
    private const float Near = 1; // so many points away, it is still at the edge
    private const float PointerHolds = 80; // points that its target may move while the player is about to click it

    private static readonly List<AvoidUIWarningScript> all = []; // each one avoids those before it, which have been visible for longer

    public bool avoidUIBorders = true;

    /// <summary>The free space around its center, in points.</summary>
    public float room = 58;

    /// <summary>The width of the part that others may not touch.</summary>
    public float size = 64;

    private readonly List<Rect> panels = [], bosses = [], buildings = []; // its own target and the signs before it count as panels
    private readonly List<Rect> avoided = []; // in the current search
    private RecentPanelsScript? recentPanels;
    private OwnBuildingsScript? ownBuildings;
    private MovingViewScript? view;
    private BaseWarningScript? warning;
    private Vector2? taken; // its place on the screen while it points at something
    private Vector2 shift; // how far it is from the place where it would be without panels
    private Vector2 shown;
    private Vector2 heldFor; // where it would be without panels, when the pointer came
    private Vector2? settledFor; // where it would be without panels, while it stays at its place
    private bool wasMoving; // the view
    private bool isArrowCovered; // a panel has slid in beside it

    /// <summary>
    /// Finds the nearest free place along the edge of the area, because an arrow on open ground looks like something in the battle. Only if the
    /// edge is full, or if the place isn't there, it moves toward the center. When a panel covers the arrow, it glides to its new place. It stays
    /// there even when the panel has gone, until the view or the target moves: the player may be about to click it, and would hit the ground.
    /// Nor does it move away from the pointer. It doesn't cover the part of its own target that is in sight either, nor a boss or a building of
    /// the player's, unless they fill that edge. While the view moves, it keeps its distance from where it would be, and doesn't go back and forth.
    /// </summary>
    public Vector2 KeepClear(Vector2 place, Rect area, Camera camera, Rect? target = null)
    {
        if (!avoidUIBorders || recentPanels == null) return place;
        if (taken == null) GoLast();
        var (wanted, edge) = (camera.WorldToScreen(place), camera.WorldToScreen(area));
        var isMoving = view != null && view.IsMoving;
        if (wasMoving && !isMoving) settledFor = null;
        wasMoving = isMoving;
        LookAround(recentPanels, isMoving);
        var isHeld = IsHeldByPointer(wanted) || !isArrowCovered && settledFor is { } before && Vector2.Distance(wanted, before) < Still;
        if (taken != null && isHeld && IsFree(shown)) return camera.ScreenToWorld(shown);
        if (target is { } seen) panels.Add(camera.WorldToScreen(seen));
        var free = isMoving && taken != null && IsFreeAtEdge(wanted + shift, edge) ? wanted + shift
            : FindPlaceAtEdge(wanted, edge, panels, bosses, buildings) ?? FindPlaceAtEdge(wanted, edge, panels, bosses)
            ?? FindPlaceAtEdge(wanted, edge, panels) ?? PushInward(wanted, camera.TargetResolution / 2);
        var way = free - wanted - shift;
        var step = taken == null ? float.PositiveInfinity : GlideSpeed * Time.UnscaledDelta;
        var arrives = way.Length() <= step;
        shift += arrives ? way : Vector2.Normalize(way) * step;
        (taken, shown, settledFor) = (free, wanted + shift, arrives ? wanted : null);
        return camera.ScreenToWorld(shown);
    }

    /// <summary>Appends the area of each sign that points at something, in screen points.</summary>
    public static void CollectAreas(List<Rect> into)
    {
        foreach (var sign in all)
            if (sign.taken is { } middle) into.Add(Rect.Around(middle, new Vector2(sign.size)));
    }

    /// <summary>It no longer points at anything, so others can use its place.</summary>
    public void Leave() => taken = null;

    protected override void OnStart()
    {
        warning = Get<BaseWarningScript>();
        if (UniqueGameObjects.GetGameCanvas() is not { } canvas) return;
        (recentPanels, ownBuildings, view) = (canvas.Get<RecentPanelsScript>(), canvas.Get<OwnBuildingsScript>(), canvas.Get<MovingViewScript>());
    }

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable()
    {
        all.Remove(this);
        Leave();
    }

    /// <summary>A new sign gives way to all others: the player may be about to click one of them.</summary>
    private void GoLast()
    {
        all.Remove(this);
        all.Add(this);
    }

    private void LookAround(RecentPanelsScript recentPanels, bool isMoving)
    {
        panels.Clear();
        bosses.Clear();
        buildings.Clear();
        recentPanels.CollectAreas(panels);
        isArrowCovered = !ScreenPlan.IsFree(Rect.Around(shown, new Vector2(2 * room)), panels);
        foreach (var other in all)
        {
            if (other == this) break;
            if (other.taken is { } middle) panels.Add(Rect.Around(middle, new Vector2(other.size)));
        }
        DecisiveTargets.CollectBossAreas(bosses, except: warning == null ? null : warning.Target);
        if (ownBuildings != null && !isMoving) ownBuildings.CollectAreas(buildings);
    }

    private bool IsFree(Vector2 place)
    {
        var sign = Rect.Around(place, new Vector2(size));
        return ScreenPlan.IsFree(sign, panels) && ScreenPlan.IsFree(sign, bosses) && ScreenPlan.IsFree(sign, buildings);
    }

    private bool IsHeldByPointer(Vector2 wanted)
    {
        if (taken != null && Vector2.Distance(Input.Pointer, shown) < size / 2) return Vector2.Distance(wanted, heldFor) < PointerHolds;
        heldFor = wanted;
        return false;
    }

    private bool IsFreeAtEdge(Vector2 place, Rect edge) => edge.Grown(Near).Contains(place)
        && FindPlaceAtEdge(place, edge, panels, bosses, buildings) == place;

    private Vector2? FindPlaceAtEdge(Vector2 place, Rect edge, params ReadOnlySpan<List<Rect>> kinds)
    {
        avoided.Clear();
        foreach (var areas in kinds) avoided.AddRange(areas);
        var isBeside = place.X < edge.X + Near || place.X > edge.Right - Near;
        var isAboveOrBelow = place.Y < edge.Y + Near || place.Y > edge.Top - Near;
        if (!isBeside && !isAboveOrBelow) return null;
        if (FindAvoidedAt(place) == null) return place;
        Vector2? best = null;
        var shortest = LongestSlide;
        foreach (var thing in avoided)
        {
            var wide = thing.Grown(room);
            if (isAboveOrBelow)
            {
                Try(place with { X = wide.X });
                Try(place with { X = wide.Right });
            }
            if (isBeside)
            {
                Try(place with { Y = wide.Y });
                Try(place with { Y = wide.Top });
            }
        }
        return best;

        void Try(Vector2 other)
        {
            var way = Vector2.Distance(other, place);
            if (way >= shortest || other.X < edge.X || other.X > edge.Right || other.Y < edge.Y || other.Y > edge.Top || FindAvoidedAt(other) != null) return;
            (best, shortest) = (other, way);
        }
    }

    /// <summary>Moves the place out of one panel after the other, always toward the center of the screen.</summary>
    private Vector2 PushInward(Vector2 place, Vector2 center)
    {
        var (toRight, upwards) = (place.X < center.X, place.Y < center.Y);
        for (var i = 0; i < MostPushes; i++)
        {
            if (FindAvoidedAt(place) is not { } thing) break;
            var (x, y) = (toRight ? thing.Right : thing.X, upwards ? thing.Top : thing.Y);
            if (Math.Abs(x - place.X) < Math.Abs(y - place.Y)) place.X = x;
            else place.Y = y;
        }
        return place;
    }

    /// <summary>Takes the necessary space around the place into account.</summary>
    private Rect? FindAvoidedAt(Vector2 place)
    {
        foreach (var thing in avoided)
        {
            var wide = thing.Grown(room);
            if (place.X > wide.X && place.X < wide.Right && place.Y > wide.Y && place.Y < wide.Top) return wide;
        }
        return null;
    }
}
