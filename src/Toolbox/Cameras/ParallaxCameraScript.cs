using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

/// <summary>A second camera for the distant background, which only moves a fraction of the first one's distance.</summary>
public sealed class ParallaxCameraScript : Component
{
    public Camera camera1 = null!, camera2 = null!;

    /// <summary>The movement is divided by this.</summary>
    public float distance = 10;

    protected override void OnLateFrame() => camera2.Transform.Position = camera1.Transform.Position / distance;
}
