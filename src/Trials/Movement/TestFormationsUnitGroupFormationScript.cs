using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Follows its position in a group.</summary>
internal sealed class TestFormationsUnitGroupFormationScript : Component
{
    private TestFormationsGroupScript group = null!;
    private NavMovementBehaviour navMovement = null!;
    private MovementBehaviour movement = null!;
    private int formationPosition;

    public void SetGroup(TestFormationsGroupScript group, int slot) => (this.group, formationPosition) = (group, slot);

    protected override void OnCreate() => (navMovement, movement) = (Get<NavMovementBehaviour>()!, Get<MovementBehaviour>()!);

    protected override void OnPhysicsStep()
    {
        navMovement.Move();
        var (place, step) = (group.GetUnitPosition(formationPosition), movement.GetSpeed());
        if (Utils.IsInRange(place, Transform.LocalPosition.ToVector2(), step)) return;
        // If its current destination is close enough, it doesn't need to look for a path again.
        if (!Utils.IsInRange(place, navMovement.GetDestination(), step)) navMovement.SetDestination(place);
    }
}
