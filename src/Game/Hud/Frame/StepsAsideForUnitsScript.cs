using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Takes a button nearly off the left edge of the screen as long as somebody stands behind it. Pointed at, it comes back.</summary>
public sealed class StepsAsideForUnitsScript : Component
{
    private const float Speed = 400, LookEach = 0.2f, StaysAside = 1.5f; // units and seconds

    public Button button = null!;

    /// <summary>How far it goes.</summary>
    public float distance = 62;

    private RectTransform rect = null!; // these from its creation on
    private RectTransform area = null!;
    [PerUse] private double nextLook, returns;

    protected override void OnCreate() => (rect, area) = (RectTransform.Of(Object), RectTransform.Of(button.Object));

    protected override void OnFrame()
    {
        var place = rect.AnchoredPosition;
        if (button.State is WidgetState.Hover or WidgetState.Pressed) returns = 0;
        else if (Time.RealTime >= nextLook)
        {
            nextLook = Time.RealTime + LookEach;
            if (UnitsBehindPanels.IsSomebodyBehind(area, new Vector2(-place.X, 0))) returns = Time.RealTime + StaysAside;
        }
        var step = Speed * Time.UnscaledDelta;
        place.X += Math.Clamp((returns > Time.RealTime ? -distance : 0) - place.X, -step, step);
        rect.AnchoredPosition = place;
    }
}
