using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;

namespace Quellmarch.Presentation;

/// <summary>Keeps its object at a place of the screen, on whole world units.</summary>
public sealed class AnchorToScreenBehaviour : Component
{
    /// <summary>Share of the screen's width and height from the lower left.</summary>
    public Vector2 screenAnchor;

    public Camera? worldCamera;

    /// <summary>Names the camera where none is given; null is the world's.</summary>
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
