using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Limits the player's view to a part of the world, which F1 shows.</summary>
internal sealed class CustomBoundsCameraScript : Component
{
    public CameraScrollBehaviour cameraScrollBehaviour = null!;
    public Bounds bounds;

    protected override void OnStart() => cameraScrollBehaviour.SetCameraBounds(bounds, updateZoom: true);

    protected override void OnFrame() => DebugLines.Box(Rect.Between(bounds.Min.ToVector2(), bounds.Max.ToVector2()), Color.FromHex(0x00ffff));
}
