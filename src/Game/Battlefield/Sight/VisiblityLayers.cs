using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>What the player doesn't see lies on a layer that the camera of the world skips.</summary>
public static class VisiblityLayers
{
    public const int VisibleLayer = Layers.Default;
    public const int HiddenLayer = Layers.Hidden;

    public static bool IsVisible(SceneObject o) => o.Layer == VisibleLayer;

    public static bool IsHidden(SceneObject o) => o.Layer == HiddenLayer;

    /// <summary>With everything below it.</summary>
    public static void SetVisibility(SceneObject o, bool visible) => o.SetLayerRecursively(visible ? VisibleLayer : HiddenLayer);
}
