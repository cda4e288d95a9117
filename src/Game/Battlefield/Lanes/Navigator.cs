using System.Numerics;

namespace Quellmarch.Battlefield;

/// <summary>Leads one unit from node to node.</summary>
public interface Navigator
{
    /// <summary>The node to walk to now.</summary>
    Vector2 GetNextStepPosition();
    void NextStep();

    /// <summary>Nothing is left to walk.</summary>
    bool IsOnLastStep();

    /// <summary>Goes on from the node nearest to a place.</summary>
    void RecalculateNextStep(Vector3 position);
    void Reset();

    /// <summary>At most so many nodes are left.</summary>
    bool IsNearEndStep(int minSteps);
}
