using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>How a menu view makes one of its children.</summary>
public class ChildrenSpawner
{
    public Transform? parent;
    public Template? childTemplate;

    /// <summary>The child stands at the template's place in the world, not at that place from its parent.</summary>
    public bool worldPositionStays;

    /// <summary>Null when the parent or the template is missing.</summary>
    public SceneObject? SpawnChild()
    {
        if (childTemplate == null || parent == null) return null;
        if (!worldPositionStays) return childTemplate.Instantiate(parent.Object);
        var child = childTemplate.Instantiate();
        child.Transform.SetParent(parent);
        return child;
    }
}
