using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Makes its unit walk up and down.</summary>
internal sealed class NavigationMesh2dRandomMovementScript : Component
{
    private readonly Accumulator next = new() { total = 5 };

    protected override void OnPhysicsStep()
    {
        if (next.IsDue(Time.Delta)) Get<ChangeRallyPointBehaviourBase>()!.ChangeRallyPoint(new Vector2(0, Rng.Range(-400, 400)), showFeedback: true);
    }
}
