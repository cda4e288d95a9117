using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>
/// Shows the banner of an award where it covers the least of the fight, and at the lower edge of the screen if it would otherwise cover something
/// important.
/// </summary>
[Requires(typeof(CanvasGroup))]
public sealed class AwardPlaceScript : Component
{
    private const float Gap = 8; // between it and the list of goals, which can have more than one line
    private const float Step = 24; // between two heights

    // The center of the banner outside battles, from the upper left: on the map over the hint about the next planet and beside the briefing of
    // a battle, in a room beside its name.
    private static readonly Vector2 onMap = new(196, -126), inRoom = new(462, -38);

    /// <summary>Slides in and out.</summary>
    public RectTransform banner = null!;

    /// <summary>As large as the screen. The banner moves with it.</summary>
    public RectTransform place = null!;

    private readonly Cooldown look = new() { cooldown = 0.25f };
    private readonly Cooldown slide = new() { cooldown = Utils.HUD_SHOW_DURATION }; // until panels that were away are back
    private readonly List<TargetableBehaviour> units = [];
    private readonly List<Rect> fight = [];
    private CanvasGroup group = null!;
    private Vector2 home; // the banner's place when it doesn't slide
    private bool isLow, isNew;

    protected override void OnCreate() => (group, home) = (Get<CanvasGroup>()!, banner.AnchoredPosition);

    protected override void OnFrame()
    {
        look.Update(Time.UnscaledDelta);
        if (group.Alpha == 0) isLow = false;
        if (UniqueGameObjects.GetGameHud() is not { } hud)
        {
            place.AnchoredPosition = (RoomWallScript.IsSeen ? inRoom : onMap) - home - new Vector2(Screen.Width, 0);
            return;
        }
        slide.Update(Time.UnscaledDelta);
        if (hud.IsHidden) slide.Reset();
        var appears = isNew && group.Alpha > 0;
        if (!look.IsReady() && !appears) return;
        look.Reset();
        isNew = group.Alpha == 0;
        var area = Rect.Around(new Vector2(Screen.Width, Screen.Height) + home, banner.Size);
        if (isNew) place.AnchoredPosition = ScreenPlan.BesidePanels.FindFreePlace(area, Gap) - area.Position;
        else if (appears) place.AnchoredPosition = FindQuietPlace(Shift(area)) - area.Position;
        if (!isNew && (isLow ? slide.IsReady() && IsOnPanel(area) : !ScreenPlan.ForBanners.IsFree(Shift(area))))
            (isLow, place.AnchoredPosition) = (true, ScreenPlan.FindLowPlace(area) - area.Position);
    }

    private Rect Shift(Rect area) => Rect.Around(area.Center + place.AnchoredPosition, area.Size);

    /// <summary>The height in the upper half at which it covers the fewest units and buildings that the player sees; the highest of them.</summary>
    private Vector2 FindQuietPlace(Rect usual)
    {
        if (UniqueGameObjects.GetWorld() is not { } world || UniqueGameObjects.GetWorldCamera() is not { } camera) return usual.Position;
        units.Clear();
        fight.Clear();
        world.CollectAllUnits(units);
        foreach (var unit in units)
            if (unit.IsAlive() && unit.IsSeen) fight.Add(UnitsBehindPanels.GetScreenArea(unit, camera));
        var (best, fewest) = (usual.Position, int.MaxValue);
        for (var at = usual; at.Y > Screen.Height / 2f && fewest > 0; at = at with { Y = at.Y - Step })
        {
            if (!ScreenPlan.BesidePanels.IsFree(at) || !ScreenPlan.ForBanners.IsFree(at)) continue;
            var covered = 0;
            foreach (var area in fight)
                if (area.Overlaps(at)) covered++;
            if (covered < fewest) (best, fewest) = (at.Position, covered);
        }
        return best;
    }

    /// <summary>Once it is low, only a panel that was away when it appeared can drive it on.</summary>
    private bool IsOnPanel(Rect area) =>
        !ScreenPlan.BesidePanels.IsFree(Shift(area));
}
