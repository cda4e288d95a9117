using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>A place in a squad's formation, and the unit that belongs there.</summary>
public sealed class SquadSlot
{
    /// <summary>Relative to the squad's position.</summary>
    public Vector2 position;
    public SceneObject? unit;
    public UnitScript? unitScript;
    public SquadMemberBehaviour? memberBehaviour;
    public ChasePriorityTargetActionScript? chasePriorityTarget;
    public ChangeRallyPointBehaviourBase? order;

    /// <summary>Whether the unit is still arriving, so that it can't receive orders yet.</summary>
    public bool isArriving;

    /// <summary>The weapon of a member who is on the battlefield.</summary>
    [Living]
    public RangeAttack? FindAttack() => unit == null || !unit.ActiveInScene ? null : unit.GetInChildren<RangeAttack>();

    public void SetUnit(SceneObject? unit)
    {
        this.unit = unit;
        unitScript = unit == null ? null : unit.GetUnit();
        memberBehaviour = unit == null ? null : unit.Get<SquadMemberBehaviour>();
        chasePriorityTarget = unit == null ? null : unit.Get<ChasePriorityTargetActionScript>();
        order = unit == null ? null : unit.GetInChildren<ChangeRallyPointBehaviourBase>(includeInactive: true);
        isArriving = false;
    }
}
