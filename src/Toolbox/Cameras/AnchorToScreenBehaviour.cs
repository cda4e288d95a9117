using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

/// <summary>Keeps its object at a fixed position on the screen, rounded to whole world units.</summary>
public sealed class AnchorToScreenBehaviour : Component
{
    /// <summary>A fraction of the screen's width and height, measured from the lower left.</summary>
    public Vector2 screenAnchor;

    public Camera? worldCamera;

    /// <summary>The camera's name, used if no camera is set; null means the world camera.</summary>
    public string? cameraName;

    protected override void OnStart()
    {
        if (worldCamera == null) worldCamera = GameObjectExtensions.Find<Camera>(cameraName ?? UniqueGameObjects.WORLD_CAMERA_ID);
    }

    protected override void OnLateFrame()
    {
        if (worldCamera == null) return;
        Transform.SetLocalPosition2(worldCamera.ScreenToWorld(worldCamera.TargetResolution * screenAnchor).RoundCoordinates());
    }
}
