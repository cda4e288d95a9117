namespace Quellmarch.Battlefield;

/// <summary>Leads one unit from node to node.</summary>
public interface Navigator
{
    /// <summary>The node that the unit is walking to.</summary>
    Vector2 GetNextStepPosition();
    void NextStep();

    /// <summary>Whether the end has been reached.</summary>
    bool IsOnLastStep();

    /// <summary>Continues from the node nearest to this position.</summary>
    void RecalculateNextStep(Vector3 position);
    void Reset();

    /// <summary>Whether there are at most this many nodes left.</summary>
    bool IsNearEndStep(int minSteps);
}
