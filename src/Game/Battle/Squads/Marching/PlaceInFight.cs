using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Ground;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>
/// Gives a squad a place of its own from which it attacks. Whoever is sent against an enemy stops as soon as he is in reach, and squads that come
/// the same way would all do that at the same place. Groups of swordsmen find their places around the enemy by themselves.
/// </summary>
internal sealed class PlaceInFight(SquadBehaviour squad)
{
    private const float PartOfReach = ChasePriorityTargetSquadScript.PartOfRange - 0.02f; // so that it doesn't have to come closer again

    private const float Near = 12; // no reason for a step

    private const float Aside = 100; // from a fight at the edge of a trap

    private static readonly List<CanAttackValidator> weapons = [];

    private readonly Accumulator comeCloser = new() { total = 0.25f };
    private readonly Accumulator look = new() { total = 0.1f };
    private readonly Accumulator patience = new() { total = 2 }; // while the enemy walks, because the squad may soon have to follow
    private Vector2 center; // of the squad, seen from the first who can attack: others may have been stunned far behind him

    /// <summary>Has to be called in every physics step while it attacks this enemy. The place becomes its destination.</summary>
    public void Step(TargetableBehaviour enemy)
    {
        if (comeCloser.IsDue(Time.Delta)) ComeCloser(enemy);
        if (!look.IsDue(Time.Delta)) return;
        var reach = FindReach(enemy);
        if (reach <= 0 && !squad.IsMoving()) Leave();
        if (reach <= 0 || squad.Order.HasPlaceInFight || squad.IsTeleporting) return;
        var hasBlades = HasBlades();
        if (hasBlades || squad.Count > 1) FightHere(); // nobody follows a hero who shoots, except for a pet that would leave its prey
        if (hasBlades && squad.Count > 1)
        {
            squad.Order.Delay = null; // he is here, and no longer behind what it has waited for
            return;
        }
        patience.Increase(look.total);
        if (enemy.NavMovementBehaviour is { Exists: true } movement && movement.IsMoving() && (hasBlades || !patience.IsFull())) return;
        squad.Order.HasPlaceInFight = true;
        TakeNearest(enemy, reach);
    }

    /// <summary>It goes there even if it could attack from where it is.</summary>
    public void Take(Vector2 place)
    {
        squad.rallyPoint = place;
        Gather();
    }

    /// <summary>
    /// Whether nobody has to walk to attack this enemy. An order would turn the formation, and all but the first member would leave their places and lose
    /// their aim. Swordsmen go to him anyway.
    /// </summary>
    public bool IsTakenFor(TargetableBehaviour enemy)
    {
        if (squad.Count < 2 || squad.IsTeleporting || squad.isSwapping || HasBlades() || RoomBesideSquads.IsHidden(squad)) return false;
        if (!enemy.CollidesRange(squad.Transform.Position.ToVector2(), ChasePriorityTargetSquadScript.PartOfRange * squad.attackRange.maxRange)) return false;
        foreach (var slot in squad.squadSlots)
            if (slot.unit != null && !slot.isArriving && !CanStay(slot, enemy)) return false;
        return true;
    }

    /// <summary>False for somebody who is on his way, or was stunned on it: he only follows the others if their order is still the same.</summary>
    private bool CanStay(SquadSlot slot, TargetableBehaviour enemy)
    {
        if (slot.order is { Exists: true } order && (order.IsRunning() || order.RallyPointRequested)) return false;
        var place = squad.Transform.Position.ToVector2() + slot.position;
        if (Vector2.Distance(slot.unit!.Transform.Position.ToVector2(), place) > 2 * squad.separation) return false;
        if (slot.unit.GetTargetable() is { } member && !member.CanStayHere()) return false;
        // No weapon accepts somebody who has fallen during the click. Whoever has been able to hit him stays nevertheless, and shoots at the others.
        return enemy.IsAlive() ? CanAttack(slot.unit, enemy) : !Colliders.LineCast(enemy.GetPosition(), slot.unit.Transform.Position.ToVector2(), out _);
    }

    /// <summary>
    /// While the enemy walks, it can be far from where he was when the squad was sent. This is where whoever was stunned on the way follows, and to where
    /// swordsmen return after the fight. Beside a trap, it stays the last place where everybody is safe, unless that is too far away, for example where
    /// the enemy was before he came across.
    /// </summary>
    private void FightHere()
    {
        var way = Vector2.Distance(center, squad.rallyPoint);
        if (way <= squad.separation) return;
        if (!RoomBesideSquads.IsDangerous(squad, center)) squad.rallyPoint = center;
        else if (way > Aside) squad.rallyPoint = RoomBesideSquads.FindForStanding(squad, place => Vector2.Distance(center, place));
    }

    /// <summary>The next time it stops, it looks for a place again.</summary>
    private void Leave()
    {
        squad.Order.HasPlaceInFight = false;
        patience.Deplete();
    }

    /// <summary>Brings back whoever can no longer attack this enemy from his place, and doesn't follow him by himself.</summary>
    private void ComeCloser(TargetableBehaviour enemy)
    {
        if (squad.Get<ChasePriorityTargetSquadScript>() is { CanChase: false })
        {
            if (enemy.CollidesRange(squad.Transform.Position.ToVector2(), squad.attackRange.maxRange)) BringRaysCloser(enemy);
            else if (!squad.IsMoving()) squad.GoAfter(enemy);
        }
        else if (enemy.targetType == TargetType.Structure) BringBeamsCloser(enemy);
    }

    private void TakeNearest(TargetableBehaviour enemy, float reach)
    {
        squad.Order.Delay = null; // it has come as far as it has to
        var here = squad.Transform.Position.ToVector2();
        var distance = GetDistance(here, enemy); // it steps aside, not back
        squad.rallyPoint = RoomBesideSquads.FindForStanding(squad,
            place => CanAttackFrom(place, here, reach, enemy) ? Math.Abs(distance - GetDistance(place, enemy)) : null);
        if (squad.rallyPoint != here || CanAttackFrom(here, here, reach, enemy)) Gather();
    }

    /// <summary>Beams are shorter than the squad's range. Members that were pushed away from the building would otherwise only watch.</summary>
    private void BringBeamsCloser(TargetableBehaviour building)
    {
        foreach (var slot in squad.squadSlots)
            if (IsBeamTooShort(slot, building)) slot.order!.ChangeRallyPoint(building.GetPosition(), showFeedback: false);
    }

    /// <summary>
    /// The rays of channellers reach as far as their squad, but from each of them. After some steps of the enemy, he can be out of reach for one of them.
    /// </summary>
    private void BringRaysCloser(TargetableBehaviour enemy)
    {
        foreach (var slot in squad.squadSlots)
        {
            if (!IsBeamTooShort(slot, enemy)) continue;
            var (here, there) = (slot.unit!.Transform.Position.ToVector2(), enemy.GetPosition());
            var place = Vector2.Lerp(there, here, Math.Min(1, PartOfReach * squad.attackRange.maxRange / GetDistance(here, enemy)));
            if (slot.unit.GetTargetable() is { } member && member.CanLeapTo(place)) slot.order!.CloseUp(place);
        }
    }

    private bool IsBeamTooShort(SquadSlot slot, TargetableBehaviour enemy) => slot.unit != null && slot.order is { Exists: true, RallyPointRequested: false }
        && squad.IsIdle(slot) && slot.unit.Get<ActionGenericAttackScript>() is { } beam && beam.IsTooFarFrom(enemy);

    /// <summary>How far from the enemy each member can stand; 0 until the first of them has stopped and can attack.</summary>
    private float FindReach(TargetableBehaviour enemy)
    {
        var reach = 0f;
        foreach (var slot in squad.squadSlots)
        {
            if (!Stands(slot) || !CanAttack(slot.unit!, enemy)) continue;
            if (reach <= 0) center = slot.unit!.Transform.Position.ToVector2() - slot.position;
            if (slot.FindAttack() is { } attack && attack.CanAttackTarget(enemy))
            {
                if (!IsBlade(attack)) return float.PositiveInfinity; // only the place of the squad matters
                reach = Math.Max(reach, PartOfReach * attack.Range.maxRange);
            }
            // Some weapons have a range of their own, which is at least this one.
            reach = Math.Max(reach, GetDistance(slot.unit!.Transform.Position.ToVector2(), enemy));
        }
        return reach;
    }

    private static bool Stands(SquadSlot slot) => slot.unit != null && slot.unit.ActiveInScene && !slot.isArriving
        && slot.order is { Exists: true, RallyPointRequested: false } order && !order.IsRunning()
        && slot.unit.Get<NavMovementBehaviour>() is { } movement && !movement.IsMoving();

    /// <summary>Without a weapon for this enemy, he only comes along.</summary>
    private bool CanAttack(SceneObject unit, TargetableBehaviour enemy)
    {
        weapons.Clear();
        unit.GetAllInChildren(weapons);
        var isArmed = false;
        foreach (var weapon in weapons)
        {
            if (weapon.CanAttackTarget(enemy)) return true;
            isArmed |= weapon.IsFor(enemy);
        }
        return !isArmed && enemy.CollidesRange(unit.Transform.Position.ToVector2(), squad.attackRange.maxRange);
    }

    private static float GetDistance(Vector2 place, TargetableBehaviour enemy) =>
        MathF.Sqrt(Utils.DistancePerspectiveSqr(place, enemy.NearestPositionInBounds(place)));

    private bool HasBlades()
    {
        foreach (var slot in squad.squadSlots)
            if (slot.FindAttack() is { } attack && IsBlade(attack)) return true;
        return false;
    }

    private static bool IsBlade(RangeAttack attack) => attack.Damage.rangeType == RangeType.Melee;

    private bool CanAttackFrom(Vector2 place, Vector2 here, float reach, TargetableBehaviour enemy)
    {
        foreach (var slot in squad.squadSlots)
            if (slot.unit != null && GetDistance(place + slot.position, enemy) > reach) return false;
        if (GetDistance(place, enemy) > Math.Max(GetDistance(here, enemy), PartOfReach * squad.attackRange.maxRange)) return false;
        if (enemy.InsideRange(place, squad.attackRange.minRange)) return false;
        return !Colliders.LineCast(place, enemy.GetPosition(), out _) || Colliders.LineCast(here, enemy.GetPosition(), out _);
    }

    /// <summary>
    /// Those who came last have stopped behind the others, and close up. They don't stop on the way, although the enemy is in reach.
    /// </summary>
    private void Gather()
    {
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null || slot.isArriving || slot.order is not { Exists: true } order) continue;
            var place = (squad.rallyPoint + slot.position).RoundCoordinates();
            if (Stands(slot) && Vector2.Distance(place, slot.unit.Transform.Position.ToVector2()) < Near) continue;
            order.CloseUp(place);
        }
    }
}
