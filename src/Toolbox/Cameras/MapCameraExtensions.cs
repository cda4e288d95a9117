using Quellmarch.Engine.Drawing;
using Quellmarch.Menus;

namespace Quellmarch.Toolbox;

public static class MapCameraExtensions
{
    /// <summary>Shows as much of the map again as at the beginning.</summary>
    public static void ResetZoom(this TestDesiredPositionWithTweenCameraScript rig)
    {
        var camera = rig.Get<Camera>()!;
        Tween.Value(rig.Object, camera.Zoom, 1, rig.tweenTime, zoom => camera.Zoom = zoom).Ease(rig.tweenType);
    }
}
