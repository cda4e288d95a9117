using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>A member of one of the player's squads. It attacks the targets that the player marks, and its damage can be scaled.</summary>
public sealed class ArmyUnitScript : UnitScript
{
    protected override void OnCreate()
    {
        base.OnCreate();
        if (Get<DamageModifierBehaviour>() == null) Object.Add<DamageModifierBehaviour>();
        if (Get<ChasePriorityTargetActionScript>() != null) return;
        Object.Add<ChasePriorityTargetActionScript>();
        var actions = Get<ActionsBehaviour>();
        if (actions != null) actions.ReloadActions();
    }
}
