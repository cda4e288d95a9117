using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>
/// If a menu opens partly off the screen or below a panel, it opens at the nearest free place instead. If the screen's edge was in its way, the view
/// moves until the menu's object is in its middle. The menu itself stays where it is, so that a quick click hits. At the edge of the map, the view
/// can't follow.
/// </summary>
[Requires(typeof(QuickMenuBehaviour))]
[Order(-1)] // before the menu is placed
public sealed class QuickMenuCenterInsideScreenScript : Component
{
    private const float MoveSeconds = 0.3f;

    /// <summary>The menu's size, including its prices.</summary>
    public Bounds bounds;

    private QuickMenuBehaviour quickMenu = null!;
    private Camera? worldCamera, guiCamera;
    private CameraScrollBehaviour? view;
    private Vector2 wanted; // the position of the view that shows all of a menu above its object
    private Vector2 besidePanels; // how far the menu has to be from its object even then
    private double moveEnd;
    private bool hasOpened;

    protected override void OnCreate()
    {
        quickMenu = Get<QuickMenuBehaviour>()!;
        (worldCamera, guiCamera, view) = (UniqueGameObjects.GetWorldCamera(), UniqueGameObjects.GetGuiCamera(), UniqueGameObjects.GetScrollManager());
        quickMenu.EventOpen.Add(() => hasOpened = true);
    }

    protected override void OnLateFrame()
    {
        if (worldCamera == null || guiCamera == null || view == null) return;
        if (hasOpened) FindPlace(worldCamera, guiCamera, view);
        hasOpened = false;
        if (moveEnd == 0) return;
        quickMenu.Aside = besidePanels + (worldCamera.View.Center - wanted) * guiCamera.View.Height / worldCamera.View.Height;
        if (!view.IsTweening || Time.RealTime > moveEnd || !quickMenu.IsShowing()) moveEnd = 0;
    }

    /// <summary>Only done once when the menu opens. Afterward, the player can scroll it out of view.</summary>
    private void FindPlace(Camera worldCamera, Camera guiCamera, CameraScrollBehaviour view)
    {
        var place = Transform.Position - new Vector3(quickMenu.Aside, 0);
        var lowest = guiCamera.WorldToScreen((place + bounds.Min).ToVector2());
        var highest = guiCamera.WorldToScreen((place + bounds.Max).ToVector2());
        var area = Rect.Between(lowest, highest);
        var free = ScreenPlan.ForRings.FindFreePlace(area);
        quickMenu.Aside = guiCamera.ScreenToWorld(free) - guiCamera.ScreenToWorld(lowest);
        moveEnd = 0;

        var inside = Vector2.Clamp(lowest, Vector2.Zero, Vector2.Max(new Vector2(Screen.Width, Screen.Height) - area.Size, Vector2.Zero));
        if (inside == lowest) return;
        besidePanels = guiCamera.ScreenToWorld(free) - guiCamera.ScreenToWorld(inside);
        wanted = worldCamera.View.Center + worldCamera.ScreenToWorld(lowest) - worldCamera.ScreenToWorld(inside);
        moveEnd = Time.RealTime + MoveSeconds;
        view.TweenCameraPosition(wanted, round: true, MoveSeconds, Easing.QuadOut);
    }
}
