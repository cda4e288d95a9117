using System.Numerics;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>One place in a squad's formation, and who stands there.</summary>
public class SquadSlot
{
    /// <summary>From the squad's place.</summary>
    public Vector2 position;
    public SceneObject? unit;
    public SquadMemberBehaviour? memberBehaviour;
    public ChasePriorityTargetActionScript? chasePriorityTarget;
    public ChangeRallyPointBehaviourBase? order;

    /// <summary>On its way to the field: it can't be given orders yet.</summary>
    public bool isArriving;

    public void SetUnit(SceneObject? unit)
    {
        this.unit = unit;
        memberBehaviour = unit == null ? null : unit.Get<SquadMemberBehaviour>();
        chasePriorityTarget = unit == null ? null : unit.Get<ChasePriorityTargetActionScript>();
        order = unit == null ? null : unit.GetInChildren<ChangeRallyPointBehaviourBase>(includeInactive: true);
        isArriving = false;
    }
}
