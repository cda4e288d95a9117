namespace Quellmarch.Battlefield;

/// <summary>Keeps its object on the same layer as a different one, so that both are hidden together.</summary>
public sealed class LayerDependencyScript : Component
{
    public SceneObject? owner;

    public static void AddLayerDependency(SceneObject o, SceneObject owner) =>
        o.AddComponentIfNotExist<LayerDependencyScript>().owner = owner;

    protected override void OnLateFrame()
    {
        if (owner != null && owner.Layer != Object.Layer) Object.SetLayerRecursively(owner.Layer);
    }
}
