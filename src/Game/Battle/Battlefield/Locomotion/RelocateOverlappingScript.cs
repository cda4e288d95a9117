using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Battlefield;

/// <summary>Makes a resting unit step aside if it overlaps with a unit of the same player, so that crowds spread out.</summary>
public sealed partial class RelocateOverlappingScript : RelocateActionBehaviour
{
    private const int PriorityOffsetModule = 50;

    private static int priorityOffset;

    /// <summary>The unit with the higher number gives way.</summary>
    [Authored] private int priority = 1000;
    private int currentPriority; // makes the numbers of units with the same rank different
    [Setting("relocate?.distance", -1)] private float overrideRelocateDistance = -1;
    private float minDistanceToRelocate;
    private SquadMemberBehaviour? squadMember;

    static RelocateOverlappingScript() => GameLoop.OnReset(() => priorityOffset = 0);

    public int Priority
    {
        get => priority;
        set
        {
            priority = value;
            TakeRank();
        }
    }

    /// <summary>Whether the unit would have to step aside if it rested at this place.</summary>
    public bool IsCrowded(Vector2 place)
    {
        if (world == null || targetable == null) return false;
        minDistanceToRelocate = overrideRelocateDistance > 0 ? overrideRelocateDistance : targetable.attackBounds.Extents.X;
        var size = 2 * minDistanceToRelocate;
        foreach (var unit in world.GetQuadTree(targetable.playerName).Enumerator(new Bounds(new Vector3(place, 0), new Vector3(size, size, 0))))
            if (CheckRelocateUnitsNear(unit, place)) return true;
        return false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (targetable != null) targetable.RelocateOverlapping = this;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        squadMember = Get<SquadMemberBehaviour>();
        TakeRank();
    }

    protected override bool SetOut(NavMovementBehaviour movement)
    {
        if (world == null || targetable == null || !movement.CanMove) return false;
        if (Exists(actions) && !actions.CanStopRunningAction(this)) return false;
        if (!IsCrowded(targetable.GetPosition())) return false;
        if (Exists(actions) && !actions.StopRunningAction(this)) return false;
        return movement.SetDestination(targetable.GetPosition().RandomInRange(Rng.Range(minDistanceToRelocate + 1, minDistanceToRelocate + 5)));
    }

    private void TakeRank()
    {
        currentPriority = priority + priorityOffset;
        priorityOffset = (priorityOffset + 1) % PriorityOffsetModule;
    }

    /// <summary>Whether this unit has to give way to the other one at this place.</summary>
    private bool CheckRelocateUnitsNear(TargetableBehaviour t, Vector2 place)
    {
        if (t == targetable || t.movementSpaceType != targetable!.movementSpaceType) return false;
        var other = t.RelocateOverlapping;
        if (other == null || other.currentPriority > currentPriority) return false;
        var itsMovement = t.NavMovementBehaviour;
        if (itsMovement == null || !t.IsAlive() || itsMovement.IsMoving()) return false;
        if (squadMember != null && squadMember.IsSameSquad(other.squadMember)) return false;
        return t.CollidesRange(place, minDistanceToRelocate);
    }
}
