using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>Keeps its object on the layer of another one: it is hidden where that is.</summary>
public class LayerDependencyScript : Component
{
    public SceneObject? owner;

    public static void AddLayerDependency(SceneObject o, SceneObject owner) =>
        o.AddComponentIfNotExist<LayerDependencyScript>().owner = owner;

    protected override void OnLateFrame()
    {
        if (owner != null && owner.Layer != Object.Layer) Object.SetLayerRecursively(owner.Layer);
    }
}
