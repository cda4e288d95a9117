namespace Quellmarch.Battlefield;

/// <summary>Objects that the player can't see are on a layer that the world camera doesn't draw.</summary>
public static class VisiblityLayers
{
    public const int VisibleLayer = Layers.Default;
    public const int HiddenLayer = Layers.Hidden;

    public static bool IsVisible(SceneObject o) => o.Layer == VisibleLayer;

    public static bool IsHidden(SceneObject o) => o.Layer == HiddenLayer;

    /// <summary>Includes everything below the object.</summary>
    public static void SetVisibility(SceneObject o, bool visible) => o.SetLayerRecursively(visible ? VisibleLayer : HiddenLayer);
}
