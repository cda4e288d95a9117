using Quellmarch.Engine.Drawing;

namespace Quellmarch.App;

/// <summary>Follows the camera with a part of its movement. The farther away an object is, the more it follows.</summary>
public sealed class MainMenuCameraParallax : Component
{
    public Camera? parallaxCamera;
    public float parallaxFactor;

    protected override void OnLateFrame()
    {
        if (parallaxCamera == null) return;
        var place = parallaxCamera.Transform.LocalPosition * parallaxFactor;
        Transform.LocalPosition = place with { Z = Transform.LocalPosition.Z };
    }
}
