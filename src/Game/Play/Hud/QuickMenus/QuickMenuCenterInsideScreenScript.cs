using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// If a menu opens partly off the screen or below a panel, it opens at the nearest free place instead, and the view moves until the menu's
/// object is in its middle. The menu itself stays where it is, so that a quick click hits. At the edge of the map, the view can't follow.
/// </summary>
[Requires(typeof(QuickMenuBehaviour))]
[Order(-1)] // before the menu is placed
public sealed class QuickMenuCenterInsideScreenScript : Component
{
    private const float MoveSeconds = 0.3f;

    /// <summary>The menu's size, including its prices.</summary>
    public Bounds bounds;

    private readonly List<Rect> panels = [];
    private readonly BoolMonitor quickMenuShowingMonitor = new(false);
    private QuickMenuBehaviour quickMenu = null!;
    private Camera? myCamera, guiCamera;
    private CameraScrollBehaviour? cameraScrollBehaviour;
    private Vector2 wanted; // the position of the view that would show the object in the middle of its menu
    private double moveEnd;

    protected override void OnCreate()
    {
        quickMenu = Get<QuickMenuBehaviour>()!;
        (myCamera, guiCamera) = (UniqueGameObjects.GetWorldCamera(), UniqueGameObjects.GetGuiCamera());
        cameraScrollBehaviour = UniqueGameObjects.GetScrollManager();
    }

    protected override void OnLateFrame()
    {
        quickMenuShowingMonitor.Update(quickMenu.IsShowing());
        if (!quickMenu.IsShowing() || myCamera == null || guiCamera == null || cameraScrollBehaviour == null) return;
        if (quickMenuShowingMonitor.WasChanged()) FindPlace(myCamera, guiCamera, cameraScrollBehaviour);
        if (moveEnd == 0) return;
        quickMenu.Aside = (myCamera.View.Center - wanted) * guiCamera.View.Height / myCamera.View.Height;
        if (!cameraScrollBehaviour.IsTweening || Time.RealTime > moveEnd) moveEnd = 0;
    }

    /// <summary>Only done once when the menu opens. Afterward, the player can scroll it out of view.</summary>
    private void FindPlace(Camera myCamera, Camera guiCamera, CameraScrollBehaviour cameraScrollBehaviour)
    {
        moveEnd = 0;
        panels.Clear();
        if (UniqueGameObjects.GetGameCanvas() is { } canvas) HudPanels.CollectAreas(canvas, panels);
        var place = Transform.Position - new Vector3(quickMenu.Aside, 0);
        quickMenu.Aside = Vector2.Zero;
        var lowest = guiCamera.WorldToScreen((place + bounds.Min).ToVector2());
        var highest = guiCamera.WorldToScreen((place + bounds.Max).ToVector2());
        var free = HudPanels.FindFreePlace(Rect.Between(lowest, highest), guiCamera.TargetResolution, panels);
        if (free == lowest) return;
        wanted = myCamera.View.Center + myCamera.ScreenToWorld(lowest) - myCamera.ScreenToWorld(free);
        moveEnd = Time.RealTime + MoveSeconds;
        cameraScrollBehaviour.TweenCameraPosition(wanted, round: true, MoveSeconds, Easing.QuadOut);
    }
}
