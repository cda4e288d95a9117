using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>
/// Cuts buildings with a ray. While somebody within reach of the guns attacks the player's squads, the gunners shoot him first, unless
/// the player has chosen the building.
/// </summary>
public sealed class ArmyGunnerRayAttackScript : ArmyUnitRayAttackScript
{
    private readonly Accumulator lookAroundCooldown = new() { total = 0.25f };
    private RangeAttackBehaviour? guns;
    private World? world;
    private bool isNeeded; // to defend the squads

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override void RunPassive()
    {
        base.RunPassive();
        lookAroundCooldown.Increase(Time.Delta);
        if (!lookAroundCooldown.IsFull()) return;
        lookAroundCooldown.Reset();
        isNeeded = IsAnySquadAttacked() && !IsBuildingChosen();
    }

    public override bool Run() => !isNeeded && base.Run();

    public override void Reset()
    {
        base.Reset();
        isNeeded = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        guns = Get<RangeAttackBehaviour>();
        world = UniqueGameObjects.GetWorld();
    }

    private bool IsAnySquadAttacked()
    {
        if (world == null || guns == null) return false;
        foreach (var squad in world.GetSquads())
            if (squad.Attacker is { } attacker && guns.CanAttackTarget(attacker)) return true;
        return false;
    }

    /// <summary>The building that they cut, or the next one: a mark on another building doesn't keep them at this one.</summary>
    private bool IsBuildingChosen()
    {
        if (targetable == null || player == null) return false;
        if (isActive) return attackTarget.GetTarget() is { } building && (building == targetable.ManualTargetMove || player.IsManualTarget(building));
        if (CanAttackTarget(targetable.ManualTargetMove)) return true;
        foreach (var marked in player.GetManualTargets())
            if (CanAttackTarget(marked)) return true;
        return false;
    }
}
