using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>For the trees that are used to find a player's units.</summary>
internal sealed class QuadTreeTargetableDebugBehaviour : QuadTreeDebugBehaviour<TargetableBehaviour>
{
    public static QuadTreeTargetableDebugBehaviour AddToSceneObject(SceneObject o, QuadTree<TargetableBehaviour> tree)
    {
        var inspector = o.Add<QuadTreeTargetableDebugBehaviour>();
        inspector.quadTree = tree;
        return inspector;
    }

    /// <summary>Adds it to an object of its own, which belongs to the parent's child with that name.</summary>
    public static QuadTreeTargetableDebugBehaviour AddToSceneObjectAsChild(
        SceneObject parent, string childName, string treeName, QuadTree<TargetableBehaviour> tree)
    {
        var child = parent.Child(childName);
        return AddToSceneObject(new SceneObject(treeName, child != null ? child : new SceneObject(childName, parent)), tree);
    }
}
