using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>
/// Moves a button almost off the left edge of the screen while a unit is behind it. It moves out slowly, and not while the pointer is near,
/// because the player may be about to click it. It comes back when the pointer is on it.
/// </summary>
public sealed class StepsAsideForUnitsScript : Component
{
    private const float Leaving = 90, Returning = 400; // units a second
    private const float LookEach = 0.2f, StaysAside = 1.5f; // seconds
    private const float Near = 260, Margin = 8;

    public Button button = null!;

    /// <summary>How far it moves.</summary>
    public float distance = 62;

    private RectTransform rect = null!;
    private RectTransform area = null!;
    [PerUse] private double nextLook, returns;

    private bool IsAimedAt => button.State is WidgetState.Hover or WidgetState.Pressed
        || rect.AnchoredPosition.X > 1 - distance && Vector2.Distance(Input.Pointer, area.Transform.Position.ToVector2()) < Near;

    /// <summary>How far it can move to the right. If its left edge passed the pointer on it, a click would miss it.</summary>
    private float RoomToReturn => button.State is WidgetState.Hover or WidgetState.Pressed
        ? Math.Max(0, Input.Pointer.X - Margin - HudPanels.GetScreenArea(area).X) : float.PositiveInfinity;

    protected override void OnCreate() => (rect, area) = (RectTransform.Of(Object), RectTransform.Of(button.Object));

    protected override void OnFrame()
    {
        var place = rect.AnchoredPosition;
        if (IsAimedAt) returns = 0;
        else if (Time.RealTime >= nextLook)
        {
            nextLook = Time.RealTime + LookEach;
            if (UnitsBehindPanels.IsSomebodyBehind(area, new Vector2(-place.X, 0))) returns = Time.RealTime + StaysAside;
        }
        var isAway = returns > Time.RealTime;
        var step = (isAway ? Leaving : Returning) * Time.UnscaledDelta;
        place.X += Math.Clamp((isAway ? -distance : 0) - place.X, -step, Math.Min(step, RoomToReturn));
        rect.AnchoredPosition = place;
    }
}
