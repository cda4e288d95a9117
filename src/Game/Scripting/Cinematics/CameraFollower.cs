using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Scripting;

/// <summary>
/// Lets the game's camera follow an object, or stand where this one does. Timelines may move it, and scale it to zoom.
/// </summary>
[Order(10)] // after everybody who follows what moved, the camera too
public abstract class CameraFollower : Component
{
    /// <summary>It glides after the object instead of jumping.</summary>
    public bool smooth;

    /// <summary>The part of the way that it glides in a second.</summary>
    public float adjustSpeed = 1;

    /// <summary>Its own scale is the zoom.</summary>
    public bool adjustZoomEnabled;

    /// <summary>Whole units only, so that pictures stay sharp.</summary>
    public bool roundPixelPerfect = true;

    private CameraScrollBehaviour? cameraController;

    protected override void OnCreate() => cameraController = UniqueGameObjects.GetScrollManager();

    protected void JumpToCamera()
    {
        if (UniqueGameObjects.GetWorldCamera() is var camera && camera != null) Transform.Place(camera.Transform.Position);
    }

    /// <summary>Moves the camera. Without a target it stands where this one is.</summary>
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
