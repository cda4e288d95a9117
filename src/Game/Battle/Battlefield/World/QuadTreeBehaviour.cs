namespace Quellmarch.Battlefield;

/// <summary>Updates a targetable's position in the search tree of its owner's units.</summary>
public sealed class QuadTreeBehaviour : Component
{
    private const float SamePlace = 1e-10f; // squared distance

    private TargetableBehaviour? targetable;
    private IQuadTree<TargetableBehaviour>? quadTree;
    private Vector2 cachedPosition;

    public void AddToQuadtree(TargetableBehaviour targetable, IQuadTree<TargetableBehaviour> quadTree)
    {
        RemoveFromCurrentQuadtree();
        this.targetable = targetable;
        this.quadTree = quadTree;
        quadTree.Add(targetable);
        cachedPosition = targetable.GetPosition();
    }

    public void RemoveFromCurrentQuadtree()
    {
        quadTree?.Remove(targetable!);
        quadTree = null;
    }

    /// <summary>Has to be called once per frame, after everything has moved.</summary>
    public void UpdatePosition()
    {
        if (quadTree == null) return;
        var position = targetable!.GetPosition();
        if (Vector2.DistanceSquared(position, cachedPosition) < SamePlace) return;
        cachedPosition = position;
        quadTree.UpdateBounds(targetable);
    }
}
