using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// If a menu opens partly off the screen or below a panel, the view moves until all of it is visible. At the edge of the map, the menu
/// moves instead.
/// </summary>
[Requires(typeof(QuickMenuBehaviour))]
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

    protected override void OnCreate()
    {
        quickMenu = Get<QuickMenuBehaviour>()!;
        (myCamera, guiCamera) = (UniqueGameObjects.GetWorldCamera(), UniqueGameObjects.GetGuiCamera());
        cameraScrollBehaviour = UniqueGameObjects.GetScrollManager();
    }

    /// <summary>Only done once when the menu opens. Afterward, the player can scroll it out of view.</summary>
    protected override void OnLateFrame()
    {
        quickMenuShowingMonitor.Update(quickMenu.IsShowing());
        if (!quickMenuShowingMonitor.WasChanged() || !quickMenu.IsShowing()) return;
        if (myCamera == null || guiCamera == null || cameraScrollBehaviour == null) return;

        panels.Clear();
        if (UniqueGameObjects.GetGameCanvas() is { } canvas) HudPanels.CollectAreas(canvas, panels);
        var place = Transform.Position - new Vector3(quickMenu.Aside, 0);
        quickMenu.Aside = Vector2.Zero;
        var lowest = guiCamera.WorldToScreen((place + bounds.Min).ToVector2());
        var highest = guiCamera.WorldToScreen((place + bounds.Max).ToVector2());
        var free = HudPanels.FindFreePlace(Rect.Between(lowest, highest), guiCamera.TargetResolution, panels);
        if (free == lowest) return;
        var wanted = myCamera.View.Center + myCamera.ScreenToWorld(lowest) - myCamera.ScreenToWorld(free);
        var reached = cameraScrollBehaviour.BindCameraPositionToBounds(wanted);
        quickMenu.Aside = (reached - wanted) * guiCamera.View.Height / myCamera.View.Height;
        cameraScrollBehaviour.TweenCameraPosition(reached, round: true, MoveSeconds, Easing.QuadOut);
    }
}
