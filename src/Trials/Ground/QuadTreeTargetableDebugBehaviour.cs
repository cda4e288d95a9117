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
}
