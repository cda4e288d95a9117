using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>A menu that opens partly off the screen moves the view until it is seen whole.</summary>
[Requires(typeof(QuickMenuBehaviour))]
public sealed class QuickMenuCenterInsideScreenScript : Component
{
    private const float MoveSeconds = 0.3f;

    /// <summary>Around the menu, with its prices.</summary>
    public Bounds bounds;

    private readonly BoolMonitor quickMenuShowingMonitor = new(false);
    private QuickMenuBehaviour quickMenu = null!; // from its creation on
    private Camera? myCamera, guiCamera;
    private CameraScrollBehaviour? cameraScrollBehaviour;

    protected override void OnCreate()
    {
        quickMenu = Get<QuickMenuBehaviour>()!;
        (myCamera, guiCamera) = (UniqueGameObjects.GetWorldCamera(), UniqueGameObjects.GetGuiCamera());
        cameraScrollBehaviour = UniqueGameObjects.GetScrollManager();
    }

    /// <summary>Once when it opens: afterwards the player may scroll it away.</summary>
    protected override void OnLateFrame()
    {
        quickMenuShowingMonitor.Update(quickMenu.IsShowing());
        if (!quickMenuShowingMonitor.WasChanged() || !quickMenu.IsShowing()) return;
        if (myCamera == null || guiCamera == null || cameraScrollBehaviour == null) return;
        if (guiCamera.IsCompletelyInsideScreen((Transform.Position - guiCamera.Transform.Position).ToVector2(), bounds)) return;

        var view = myCamera.View;
        var worldUnits = view.Height / guiCamera.View.Height; // in one of the menu's
        var middle = myCamera.ScreenToWorld(guiCamera.WorldToScreen((Transform.Position + bounds.Center).ToVector2()));
        var shift = Utils.CalculateCameraAdjustVector(view.Center, view.Size, middle, bounds.Size.ToVector2() * worldUnits);
        cameraScrollBehaviour.TweenCameraPosition(view.Center + shift, round: true, MoveSeconds, Easing.QuadOut);
    }
}
