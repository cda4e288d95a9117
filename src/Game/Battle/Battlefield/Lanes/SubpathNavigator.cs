namespace Quellmarch.Battlefield;

/// <summary>Follows one lane. The path id is the path's index in the world's list, or −1.</summary>
public sealed class SubpathNavigator(Subpath subpath, int pathId) : Navigator
{
    private const float FarthestNode = 100000;

    /// <summary>The index of the point in the lane.</summary>
    public int CurrentPathNode { get; set; }

    /// <summary>Starts at the same point as a different navigator.</summary>
    public SubpathNavigator(SubpathNavigator source) : this(source.GetSubPath(), source.GetPathId()) =>
        CurrentPathNode = source.CurrentPathNode;

    public int GetPathId() => pathId;
    public Subpath GetSubPath() => subpath;

    /// <summary>After the end, this stays the last node.</summary>
    public Vector2 GetNextStepPosition() => subpath.GetTruncatedNode(CurrentPathNode);

    public void NextStep()
    {
        CurrentPathNode++;
        if (subpath.IsLoopable() && subpath.IsAtTheEnd(CurrentPathNode)) CurrentPathNode = 0;
    }

    public bool IsOnLastStep() => !subpath.IsLoopable() && subpath.IsAtTheEnd(CurrentPathNode);

    public bool IsNearEndStep(int minSteps) => subpath.IsAtTheEnd(CurrentPathNode + minSteps);

    public void Reset() => CurrentPathNode = 0;

    public void RecalculateNextStep(Vector3 position)
    {
        var place = position.ToVector2();
        var nearest = FarthestNode * FarthestNode;
        for (var i = 0; i < subpath.Points.Count; i++)
        {
            var distance = Vector2.DistanceSquared(subpath.Points[i], place);
            if (distance >= nearest) continue;
            (nearest, CurrentPathNode) = (distance, i);
        }
    }

    /// <summary>The first node that is at least this far ahead on the lane, or the last one.</summary>
    public int GetNodeAtDistanceFromCurrent(float distance)
    {
        var (sum, result, previous) = (0f, CurrentPathNode, GetNextStepPosition());
        for (var i = CurrentPathNode + 1; !subpath.IsAtTheEnd(i); i++)
        {
            sum += Vector2.Distance(subpath.GetNode(i), previous);
            (result, previous) = (i, subpath.GetNode(i));
            if (distance < sum) break;
        }
        return result;
    }

    public Vector2 GetPositionAtDistanceFromCurrent(float distance) => subpath.GetTruncatedNode(GetNodeAtDistanceFromCurrent(distance));
}
