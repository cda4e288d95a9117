using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

/// <summary>Keeps a mark in the world readable when the player zooms out.</summary>
public sealed class KeepScaleCameraZoomIndependantScript : Component
{
    public Camera? worldCamera;
    public string worldCameraName = UniqueGameObjects.WORLD_CAMERA_ID;

    // Multiplied by the object's own scale.
    public float minScale = 1;
    public float maxScale = 1.5f;

    private Vector3? originalScale;

    protected override void OnEnable()
    {
        if (worldCamera == null) worldCamera = GameObjectExtensions.Find<Camera>(worldCameraName);
        originalScale ??= Transform.LocalScale; // only read once, because it may still be enlarged when it is used again
    }

    protected override void OnLateFrame()
    {
        if (worldCamera != null) Transform.LocalScale = originalScale!.Value * Math.Max(Math.Min(1 / worldCamera.Zoom, maxScale), minScale);
    }
}
