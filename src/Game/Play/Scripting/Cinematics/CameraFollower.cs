using Quellmarch.Controls;

namespace Quellmarch.Scripting;

/// <summary>Makes the game's camera follow an object, or stay where this object is. Timelines can move this object, and scale it to zoom.</summary>
[Order(10)] // runs after everything that follows a moving object, because the camera does too
public abstract class CameraFollower : Component
{
    /// <summary>The camera glides after the object instead of jumping.</summary>
    public bool smooth;

    /// <summary>The share of the distance that the camera covers in a second.</summary>
    public float adjustSpeed = 1;

    /// <summary>This object's scale sets the zoom.</summary>
    public bool adjustZoomEnabled;

    /// <summary>Rounds the camera's position to whole units, so that pictures stay sharp.</summary>
    public bool roundPixelPerfect = true;

    private CameraScrollBehaviour? cameraController;

    protected override void OnCreate() => cameraController = UniqueGameObjects.GetScrollManager();

    protected void JumpToCamera()
    {
        if (UniqueGameObjects.GetWorldCamera() is { } camera) Transform.Place(camera.Transform.Position);
    }

    /// <summary>Moves the camera to the target, or to this object if there is no target.</summary>
    protected void Follow(Transform? target)
    {
        if (cameraController == null) return;
        if (target != null)
        {
            var part = smooth ? Math.Clamp(Time.Delta * adjustSpeed, 0, 1) : 1;
            Transform.Place(Vector3.Lerp(Transform.Position, target.Shown, part));
        }
        cameraController.ChangeCameraPosition(Transform.Position.ToVector2(), roundPixelPerfect);
        if (adjustZoomEnabled && cameraController.theCamera != null) cameraController.theCamera.Zoom = Transform.LocalScale.X;
    }
}
