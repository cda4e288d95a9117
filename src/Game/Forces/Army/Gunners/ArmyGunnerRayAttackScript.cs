using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Cuts buildings with a ray.</summary>
public sealed class ArmyGunnerRayAttackScript : ArmyUnitRayAttackScript
{
    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;
}
