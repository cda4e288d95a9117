using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Menus;

/// <summary>A second camera for what lies far behind: it moves only a part of the first one's way.</summary>
public sealed class ParallaxCameraScript : Component
{
    public Camera camera1 = null!, camera2 = null!;

    /// <summary>So many times less.</summary>
    public float distance = 10;

    protected override void OnLateFrame() => camera2.Transform.Position = camera1.Transform.Position / distance;
}
