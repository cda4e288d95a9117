using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>
/// Moves a panel that has to stay readable beside a ring of buttons that opens behind it. It comes back a while after the ring has closed, so that it
/// doesn't go to and fro while the player buys one thing after another.
/// </summary>
[Requires(typeof(RectTransform))]
[Order(1)] // after the ring has found its place
public sealed class StepsAsideForRingScript : Component
{
    private const float MoveSeconds = 0.15f, Patience = 2;

    private static readonly List<Rect> taken = [];

    private RectTransform rect = null!;
    private SelectedObjectQuickMenuScript? menus;
    private Vector2 home, wanted;
    private bool hasRingOpened;
    private float closed; // seconds without a ring

    protected override void OnCreate()
    {
        rect = Get<RectTransform>()!;
        home = wanted = rect.AnchoredPosition;
    }

    protected override void OnStart()
    {
        menus = SceneObject.FindFirst<SelectedObjectQuickMenuScript>();
        if (menus != null) menus.EventShowQuickMenu.Add(_ => hasRingOpened = true);
    }

    protected override void OnLateFrame()
    {
        if (menus == null) return;
        closed = menus.IsShowing() ? 0 : closed + Time.UnscaledDelta;
        if (hasRingOpened) MoveTo(FindPlace());
        else if (closed > Patience) MoveTo(home);
        hasRingOpened = false;
    }

    /// <summary>It stays where it is if it can. Otherwise, it prefers the ring's right side, because the buttons are explained on the left.</summary>
    private Vector2 FindPlace()
    {
        taken.Clear();
        QuickMenuCenterInsideScreenScript.CollectAreas(taken);
        var now = HudPanels.GetScreenArea(rect);
        var area = now with { X = now.X + wanted.X - rect.AnchoredPosition.X, Y = now.Y + wanted.Y - rect.AnchoredPosition.Y };
        if (taken.Count == 0 || ScreenPlan.IsFree(area, taken)) return wanted;
        var beside = area with { X = taken[0].Right };
        HudPanels.CollectOtherAreas(Object, taken);
        return wanted + ScreenPlan.FindFreePlace(beside, new Vector2(Screen.Width, Screen.Height), taken) - area.Position;
    }

    private void MoveTo(Vector2 place)
    {
        if (place == wanted) return;
        wanted = place;
        Work.Cancel(Object);
        Tween.MoveLocal(Object, place.ToVector3(), MoveSeconds).On(rect).Ease(Easing.QuadOut).Unscaled();
    }
}
