using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Cuts buildings with a ray, unless the squad was sent against a unit. Only the gun can hit that.</summary>
public sealed class ArmyGunnerRayAttackScript : ArmyUnitRayAttackScript
{
    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool Run() => targetable is not { Exists: true, ManualTargetMove.targetType: TargetType.Unit } && base.Run();
}
