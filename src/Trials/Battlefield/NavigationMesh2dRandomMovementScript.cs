using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Makes its unit walk up and down.</summary>
internal sealed class NavigationMesh2dRandomMovementScript : Component
{
    private readonly Accumulator next = new() { total = 5 };

    protected override void OnPhysicsStep()
    {
        next.Increase(Time.Delta);
        if (!next.IsFull()) return;
        next.Reset();
        Get<ChangeRallyPointBehaviourBase>()!.ChangeRallyPoint(new Vector2(0, Rng.Range(-400, 400)), true);
    }
}
