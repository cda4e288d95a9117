using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>
/// Remembers for a while where the HUD's panels were. Otherwise, the arrows at the edge of the screen would move whenever a banner comes or
/// goes.
/// </summary>
[Order(-1)] // before the arrows
public sealed class RecentPanelsScript : Component
{
    private const float Remembered = 8; // seconds

    /// <summary>Where the list of goals opens. It counts from the start, so that no arrow slides away when that happens.</summary>
    public RectTransform reserved = null!;

    private readonly List<RectTransform> panels = [];
    private readonly Dictionary<RectTransform, (Rect Area, double Until)> places = [];
    private Vector2 screen;

    public void CollectAreas(List<Rect> into)
    {
        into.Add(HudPanels.GetScreenArea(reserved));
        foreach (var (area, _) in places.Values) into.Add(area);
    }

    protected override void OnLateFrame()
    {
        if (screen != new Vector2(Screen.Width, Screen.Height)) places.Clear();
        screen = new Vector2(Screen.Width, Screen.Height);
        panels.Clear();
        HudPanels.CollectPanels(Object, panels);
        foreach (var panel in panels)
        {
            var area = HudPanels.GetScreenArea(panel);
            if (places.TryGetValue(panel, out var before) && before.Area.Overlaps(area)) area = Join(before.Area, area); // it slides in or out
            places[panel] = (area, Time.RealTime + Remembered);
        }
        foreach (var (panel, place) in places)
            if (place.Until < Time.RealTime) places.Remove(panel);
    }

    private static Rect Join(Rect a, Rect b) =>
        Rect.Between(Vector2.Min(a.Position, b.Position), Vector2.Max(a.Position + a.Size, b.Position + b.Size));
}
