using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

/// <summary>Attaches its object to a camera elsewhere in the scene, once.</summary>
public sealed class AddToCameraAnchorBehaviour : Component
{
    /// <summary>The camera's name, used if no camera is set.</summary>
    public string? cameraName;

    public Camera? worldCamera;

    /// <summary>If none is set, the object's own anchor is used.</summary>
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
