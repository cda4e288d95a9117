using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Squads;

/// <summary>
/// Lets a squad interrupt its attack on a building while somebody attacks any of the player's squads, if this one could hit him from where it
/// stands. Swordsmen only have to be near him. Only a squad that is still on its way goes on.
/// </summary>
internal sealed class SelfDefense(SquadBehaviour squad)
{
    private readonly Accumulator look = new() { total = 0.25f };
    private readonly Accumulator quiet = new() { total = 1, current = 1 }; // since the last of them was seen

    private readonly List<CanAttackValidator> weapons = []; // some soldiers have one for buildings and one for everybody else
    private PoolableStructReference<TargetableBehaviour> prey; // to whom swordsmen have to go; everybody else finds somebody by himself

    /// <summary>Has to be called in every physics step.</summary>
    public void Step()
    {
        quiet.Increase(Time.Delta);
        if (look.IsDue(Time.Delta) && IsAnySquadAttacked()) quiet.Reset();
        var order = squad.Order;
        if (quiet.IsFull()) order.Enemy = order.Target;
        else if (order.IsDefense ? prey.Reference != order.Enemy : !squad.IsMoving()) Defend(order);
    }

    private void Defend(SquadOrder order)
    {
        if (!order.IsDefense) LoseTarget(order.Target);
        order.Enemy = prey.Reference;
        if (order.Enemy is { } enemy) squad.GoAfter(enemy); // the building is still in reach of their blades
    }

    private void LoseTarget(TargetableBehaviour? building)
    {
        foreach (var slot in squad.squadSlots)
            if (slot.FindAttack()?.GetAttackTarget() is { } aim && aim.GetTarget() == building) aim.LoseTarget();
    }

    private bool IsAnySquadAttacked()
    {
        if (squad.world is not { Exists: true } world) return false;
        foreach (var other in world.GetSquads())
        {
            if (other.Attacker is not { } attacker || attacker == squad.Order.Target || !attacker.IsAlive()) continue;
            if (CanHit(attacker)) return true;
            if (!CanCatch(attacker)) continue;
            if (prey.Reference is not { } before || !before.IsAlive()) prey.Reference = attacker;
            return true;
        }
        return false;
    }

    private bool CanHit(TargetableBehaviour enemy)
    {
        weapons.Clear();
        foreach (var slot in squad.squadSlots)
            if (slot.unit != null && slot.unit.ActiveInScene) slot.unit.GetAllInChildren(weapons);
        foreach (var weapon in weapons)
            if (weapon.CanAttackTarget(enemy)) return true;
        return false;
    }

    private bool CanCatch(TargetableBehaviour enemy)
    {
        foreach (var slot in squad.squadSlots)
            if (slot.FindAttack() is { Damage.rangeType: RangeType.Melee } blade && blade.ValidateTarget(squad.attackRange, squad.rallyPoint, enemy))
                return true;
        return false;
    }
}
