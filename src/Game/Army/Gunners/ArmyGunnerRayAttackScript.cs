using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Cuts buildings open.</summary>
public class ArmyGunnerRayAttackScript : ArmyUnitRayAttackScript
{
    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;
}
