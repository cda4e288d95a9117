using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>
/// If a menu would be partly off the screen or below a panel, it opens at the nearest free place where none of its buttons is under the pointer: a second
/// click there is still meant for the object. If the screen's edge was in its way, the view moves until the menu fits around its object. The menu itself
/// stays where it is, so that a quick click hits. At the edge of the map, the view can't follow.
/// </summary>
[Requires(typeof(QuickMenuBehaviour))]
[Order(-1)] // before the menu is placed
public sealed class QuickMenuCenterInsideScreenScript : Component
{
    private const float MoveSeconds = 0.3f;
    private const int Nudge = 4; // screen points

    private static readonly Vector2[] sides = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];
    private static readonly List<Rect> taken = [];
    private static readonly List<QuickMenuCenterInsideScreenScript> menus = [];

    /// <summary>The menu's size, including its prices.</summary>
    public Bounds bounds;

    private QuickMenuBehaviour quickMenu = null!;
    private Camera? worldCamera, guiCamera;
    private CameraScrollBehaviour? view;
    private Vector2 wanted; // the position of the view that shows all of a menu above its object
    private Vector2 besidePanels; // how far the menu has to be from its object even then
    private double moveEnd;
    private bool hasOpened;

    /// <summary>Appends the part of the screen that each open menu takes.</summary>
    public static void CollectAreas(List<Rect> into)
    {
        menus.Clear();
        SceneObject.FindAll(menus);
        foreach (var menu in menus)
            if (menu.guiCamera != null && menu.quickMenu.IsShowing()) into.Add(menu.GetArea(menu.guiCamera, menu.Transform.Position));
    }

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

    private Rect GetArea(Camera guiCamera, Vector3 place) =>
        Rect.Between(guiCamera.WorldToScreen((place + bounds.Min).ToVector2()), guiCamera.WorldToScreen((place + bounds.Max).ToVector2()));

    /// <summary>Finds the nearest place where no button is under the pointer.</summary>
    /// <param name="middle">Of the ring, from the corner of its area.</param>
    private Vector2 LeavePointerFree(Vector2 free, Vector2 size, Vector2 middle)
    {
        taken.Clear();
        ScreenPlan.ForRings.CollectAreas(taken);
        for (var way = 0; way <= size.Y; way += Nudge)
        {
            foreach (var side in sides)
            {
                var place = free + side * way;
                var isOnScreen = place == Vector2.Clamp(place, Vector2.Zero, Vector2.Max(new Vector2(Screen.Width, Screen.Height) - size, Vector2.Zero));
                if (isOnScreen && ScreenPlan.IsFree(new Rect(place.X, place.Y, size.X, size.Y), taken)
                    && !quickMenu.HasButtonAt(guiCamera!.ScreenToWorld(Input.Pointer) - guiCamera.ScreenToWorld(place) - middle)) return place;
            }
        }
        return free;
    }

    /// <summary>Only done once when the menu opens. Afterward, the player can scroll it out of view.</summary>
    private void FindPlace(Camera worldCamera, Camera guiCamera, CameraScrollBehaviour view)
    {
        var place = Transform.Position - new Vector3(quickMenu.Aside, 0);
        var area = GetArea(guiCamera, place);
        var lowest = area.Position;
        var free = ScreenPlan.ForRings.FindFreePlace(area);
        if (free != lowest) free = LeavePointerFree(free, area.Size, place.ToVector2() - guiCamera.ScreenToWorld(lowest));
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
