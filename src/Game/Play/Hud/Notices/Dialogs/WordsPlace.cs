using Quellmarch.Battlefield;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>
/// Keeps the words of someone on the field away from what the player has to see. If they would cover some of it at their usual place, they appear at
/// another one around the speaker. They stay there while somebody reads them, and only move on if a danger comes up behind them. In films, they are always
/// at their usual place.
/// </summary>
/// <param name="box">The words with their background.</param>
/// <param name="staysAbove">Their arrow can only point down, so they don't appear beside the speaker.</param>
/// <param name="middle">That of a speaker who is no unit, from his place on the screen. He is twice as large.</param>
internal sealed class WordsPlace(SceneObject box, bool staysAbove, Vector2 middle)
{
    // Screen points; the first a second.
    private const float Speed = 900, Gap = 14, Corner = 28, Farther = 110, Farthest = 320;

    private static readonly List<Rect> important = [], soldiers = [], panels = [], areas = [];

    private readonly Cooldown look = new() { cooldown = 0.4f };
    private Vector2 chosen;

    /// <summary>From the usual place to the current one.</summary>
    public Vector2 Shift { get; private set; }

    /// <summary>Call this when the words appear, with their usual place on the screen.</summary>
    public void Choose(Rect usual, Transform speaker)
    {
        chosen = Vector2.Zero;
        LookAround(usual, speaker, isNew: true);
        Shift = chosen;
    }

    /// <summary>Call this in every frame while they are visible.</summary>
    public void Update(Rect usual, Transform speaker)
    {
        look.Update(Time.UnscaledDelta);
        if (look.IsReady()) LookAround(usual, speaker, isNew: false);
        var (way, step) = (chosen - Shift, Speed * Time.UnscaledDelta);
        Shift = way.Length() <= step ? chosen : Shift + Vector2.Normalize(way) * step;
    }

    /// <summary>
    /// Finds the first place that covers nothing important and no soldiers, or at least nothing important. Returns how far it is from the usual one,
    /// or null if there is none.
    /// </summary>
    internal static Vector2? FindShift(Rect usual, ReadOnlySpan<Vector2> shifts, Vector2 screen, List<Rect> panels, List<Rect> important, List<Rect> soldiers)
    {
        Vector2? overSoldiers = null;
        foreach (var shift in shifts)
        {
            var place = Move(usual, shift);
            if (!ScreenPlan.IsFree(place, important)) continue;
            var isInSight = place.X >= 0 && place.Y >= 0 && place.Right <= screen.X && place.Top <= screen.Y && ScreenPlan.IsFree(place, panels);
            if (shift != Vector2.Zero && !isInSight) continue;
            if (ScreenPlan.IsFree(place, soldiers)) return shift;
            overSoldiers ??= shift;
        }
        return overSoldiers;
    }

    /// <summary>In a crowd: the nearest place that covers none of these, or null if that is too far away.</summary>
    private static Vector2? FindAnyShift(Rect usual, Vector2 screen, params ReadOnlySpan<List<Rect>> taken)
    {
        areas.Clear();
        foreach (var list in taken) areas.AddRange(list);
        var shift = ScreenPlan.FindFreePlace(usual, screen, areas) - usual.Position;
        return shift.Length() < Farthest && ScreenPlan.IsFree(Move(usual, shift), areas) ? shift : null;
    }

    private static Rect Move(Rect place, Vector2 by) => Rect.Around(place.Center + by, place.Size);

    private void LookAround(Rect usual, Transform speaker, bool isNew)
    {
        look.Reset();
        if (!BattleNotices.IsTime || UniqueGameObjects.GetWorldCamera() is not { } camera) return;
        important.Clear();
        ScreenPlan.ForWords.CollectAreas(important);
        var body = speaker.Object.Get<TargetableBehaviour>() is { } unit ? UnitsBehindPanels.GetScreenArea(unit, camera)
            : Rect.Around(camera.WorldToScreen(speaker.Shown.ToVector2()) + middle, new Vector2(2 * middle.Length()));
        important.Remove(body); // the usual place suits him
        if (!isNew && ScreenPlan.IsFree(Move(usual, chosen), important)) return;

        soldiers.Clear();
        if (BossFightView.All.Length > 0) UnitsBehindPanels.CollectOurs(soldiers);
        soldiers.Remove(body);
        panels.Clear();
        HudPanels.CollectOtherAreas(box, panels);
        var up = new Vector2(0, usual.Height + Gap);
        var side = new Vector2(usual.Width / 2 - Corner, 0);
        var across = new Vector2(2 * (body.Center.X - usual.Center.X), 0);
        var right = new Vector2(body.Right + Gap + usual.Width / 2, body.Center.Y) - usual.Center;
        var left = new Vector2(body.X - Gap - usual.Width / 2, body.Center.Y) - usual.Center;
        var below = new Vector2(body.Center.X, body.Y - Gap - usual.Height / 2) - usual.Center;
        var farther = new Vector2(Farther, 0);
        ReadOnlySpan<Vector2> shifts = staysAbove ? [Vector2.Zero, -side, side, up, up - side, up + side]
            : [Vector2.Zero, across, right, left, up, up + across, right + farther, left - farther,
                2 * up, 2 * up + across, below, below + side, below - side, 3 * up, 3 * up + across];
        var screen = new Vector2(Screen.Width, Screen.Height);
        var found = FindShift(usual, shifts, screen, panels, important, soldiers);
        if (found is { } shift && ScreenPlan.IsFree(Move(usual, shift), soldiers)) chosen = shift;
        else chosen = FindAnyShift(usual, screen, panels, important, soldiers) ?? found ?? FindAnyShift(usual, screen, panels, important) ?? chosen;
    }
}
