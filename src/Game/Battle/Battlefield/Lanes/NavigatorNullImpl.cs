namespace Quellmarch.Battlefield;

/// <summary>For a unit without a path, which stays where it is.</summary>
public sealed class NavigatorNullImpl(Transform transform) : Navigator
{
    public Vector2 GetNextStepPosition() => transform.Position.ToVector2();
    public void NextStep() { }
    public bool IsOnLastStep() => true;
    public void RecalculateNextStep(Vector3 position) { }
    public void Reset() { }
    public bool IsNearEndStep(int minSteps) => true;
}
