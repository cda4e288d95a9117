using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Follows its place in a group.</summary>
internal sealed class TestFormationsUnitGroupFormationScript : Component
{
    private TestFormationsGroupScript group = null!;
    private NavMovementBehaviour navMovement = null!; // this and the next from its creation on
    private MovementBehaviour movement = null!;
    private int formationPosition;

    public void SetGroup(TestFormationsGroupScript group, int slot) => (this.group, formationPosition) = (group, slot);

    protected override void OnCreate() => (navMovement, movement) = (Get<NavMovementBehaviour>()!, Get<MovementBehaviour>()!);

    protected override void OnPhysicsStep()
    {
        navMovement.Move();
        var (place, step) = (group.GetUnitPosition(formationPosition), movement.GetSpeed());
        if (Utils.IsInRange(place, Transform.LocalPosition.ToVector2(), step)) return;
        // Where it goes already is near enough: then it needn't look for a way again.
        if (!Utils.IsInRange(place, navMovement.GetDestination(), step)) navMovement.SetDestination(place);
    }
}
