using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Battlefield.Lanes;

/// <summary>For a unit without a path: it stays where it is.</summary>
public class NavigatorNullImpl(Transform transform) : Navigator
{
    public Vector2 GetNextStepPosition() => new(transform.Position.X, transform.Position.Y);
    public void NextStep() { }
    public bool IsOnLastStep() => true;
    public void RecalculateNextStep(Vector3 position) { }
    public void Reset() { }
    public bool IsNearEndStep(int minSteps) => true;
}
