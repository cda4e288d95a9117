using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Squads;

/// <summary>
/// Watches for enemies who attack any of the player's squads, and whom this squad could hit from where it stands. Swordsmen only have to be near them.
/// </summary>
internal sealed class AttackersInReach(SquadBehaviour squad)
{
    private readonly Accumulator look = new() { total = 0.25f };
    private readonly Accumulator quiet = new() { total = 1, current = 1 };

    private readonly List<CanAttackValidator> weapons = []; // some soldiers have one for buildings and one for everybody else
    private PoolableStructReference<TargetableBehaviour> prey;

    /// <summary>Also true for a second after the last of them.</summary>
    public bool AreThere => !quiet.IsFull();

    /// <summary>The one to whom swordsmen have to go. Everybody else finds his targets by himself.</summary>
    [Living]
    public TargetableBehaviour? Prey => prey.Reference;

    /// <summary>Has to be called in every physics step.</summary>
    public void LookAround()
    {
        quiet.Increase(Time.Delta);
        if (look.IsDue(Time.Delta) && IsAnySquadAttacked()) quiet.Reset();
    }

    public void Forget()
    {
        quiet.Fill();
        prey.Reference = null;
    }

    [Living]
    public static RangeAttack? FindAttack(SquadSlot slot) => slot.unit == null || !slot.unit.ActiveInScene ? null : slot.unit.GetInChildren<RangeAttack>();

    private bool IsAnySquadAttacked()
    {
        if (squad.world is not { Exists: true } world) return false;
        foreach (var other in world.GetSquads())
        {
            if (other.Attacker is not { } attacker || !attacker.IsAlive()) continue;
            if (CanHit(attacker)) return true;
            if (!CanCatch(attacker)) continue;
            if (Prey is not { } before || !before.IsAlive()) prey.Reference = attacker;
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
            if (FindAttack(slot) is { Damage.rangeType: RangeType.Melee } blade && blade.ValidateTarget(squad.attackRange, squad.rallyPoint, enemy))
                return true;
        return false;
    }
}
