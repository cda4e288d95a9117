using Quellmarch.Engine.Drawing;

namespace Quellmarch.Controls;

/// <summary>Finds the camera through which a touch reaches the world.</summary>
internal static class TouchCamera
{
    public static Camera? Find(Camera? camera, string name)
    {
        if (camera != null) return camera;
        var holder = SceneObject.Find(name.Length > 0 ? name : InputManagerConfiguration.defaultCameraName);
        return holder == null ? null : holder.Get<Camera>();
    }
}
