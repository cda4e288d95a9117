namespace Quellmarch.Foundation;

/// <summary>Describes how a menu view creates one of its children.</summary>
public sealed class ChildrenSpawner
{
    public Transform? parent;
    public Template? childTemplate;

    /// <summary>Places the child at the template's world position instead of the same position relative to its parent.</summary>
    public bool worldPositionStays;

    /// <summary>Null if the parent or the template is missing.</summary>
    public SceneObject? SpawnChild()
    {
        if (childTemplate == null || parent == null) return null;
        if (!worldPositionStays) return childTemplate.Instantiate(parent.Object);
        var child = childTemplate.Instantiate();
        child.Transform.SetParent(parent);
        return child;
    }
}
