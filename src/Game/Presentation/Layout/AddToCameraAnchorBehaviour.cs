using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;

namespace Quellmarch.Presentation;

/// <summary>Ties its object to a camera that stands elsewhere in the scene, once.</summary>
public sealed class AddToCameraAnchorBehaviour : Component
{
    /// <summary>Names the camera where none is given.</summary>
    public string? cameraName;

    public Camera? worldCamera;

    /// <summary>The object's own where none is given.</summary>
    public CameraAnchor? cameraAnchor;

    public Vector2 offset;
    public AnchorPoint anchor;

    protected override void OnCreate()
    {
        if (worldCamera == null && !string.IsNullOrEmpty(cameraName)) worldCamera = GameObjectExtensions.Find<Camera>(cameraName);
        if (cameraAnchor == null) cameraAnchor = Get<CameraAnchor>();
        if (cameraAnchor != null && worldCamera != null)
        {
            (cameraAnchor.anchorCamera, cameraAnchor.anchorPoint, cameraAnchor.offset) = (worldCamera, anchor, offset);
            Transform.SetParent(worldCamera.Transform);
        }
        Enabled = false;
    }
}
