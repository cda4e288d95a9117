using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// Mechas between ice and warm water. A frozen one doesn't warm up, and can't help itself: another one has to come and stand beside it. After that, ice
/// melts off it for a while, long enough to get to the throwers. Only warm water repairs them. After the last spring, all of them are warm enough for any
/// ice.
/// </summary>
/// <param name="springs">Each is gone once it has warmed somebody up.</param>
/// <param name="owner">Ends all this with itself.</param>
internal sealed class ColdMechas(List<PickupScript> springs, Component owner)
{
    private const float Beside = 110;
    private const float Warm = 6;       // seconds
    private const float Repair = 0.03f; // of its health, each second

    private readonly HashSet<SquadBehaviour> frozen = [], onTheWay = []; // the second: before the ice

    /// <summary>Somebody has been hit, and nobody is there to help.</summary>
    public bool IsOneStuck { get; private set; }

    /// <summary>To be called from time to time.</summary>
    public void Update(List<SquadBehaviour> mechas)
    {
        IsOneStuck = false;
        var areWarm = springs.TrueForAll(static spring => spring == null);
        foreach (var mecha in mechas)
        {
            if (IsFrozen(mecha))
            {
                frozen.Add(mecha);
                var isHelped = areWarm
                    || mechas.Exists(other => other != mecha && !IsFrozen(other) && Vector2.Distance(PlaceOf(other), PlaceOf(mecha)) < Beside);
                IsOneStuck |= !isHelped;
                if (!isHelped) continue;
                Thaw(mecha);
            }
            if (frozen.Remove(mecha))
            {
                if (onTheWay.Contains(mecha) && !mecha.IsMoving()) mecha.GoTo(mecha.rallyPoint); // ice makes them forget where they were going
            }
            else if (mecha.IsMoving()) onTheWay.Add(mecha);
            else onTheWay.Remove(mecha);
        }
        foreach (var mecha in mechas) Bathe(mecha);
        foreach (var spring in springs)
        {
            if (spring == null) continue;
            var bathers = mechas.FindAll(mecha => IsIn(spring, mecha));
            spring.Get<CapturableScript>()!.SetCapturable(bathers.Count == 0 || !bathers.TrueForAll(IsFrozen));
        }
    }

    private void Thaw(SquadBehaviour mecha)
    {
        var modifiers = UnitOf(mecha)!.Get<ModifiersBehaviour>()!;
        modifiers.RemoveModifier(ModifierIdentifiers.GaarIceThrowerStunModifier);
        modifiers.CanReceiveModifier = false;
        Work.Call(owner, Warm, () => modifiers.CanReceiveModifier = true);
    }

    private void Bathe(SquadBehaviour mecha)
    {
        if (UnitOf(mecha) is not { Exists: true } unit || unit.Get<UnitPassiveRegenerationBehaviour>() is not { Exists: true } repair) return;
        var isBathing = springs.Exists(spring => spring != null && IsIn(spring, mecha));
        repair.regenPerSecond = isBathing ? Repair * unit.Get<HealthBehaviour>()!.GetTotalHealth() : 0;
    }

    private static bool IsIn(PickupScript spring, SquadBehaviour mecha) =>
        Utils.IsInRange(spring.Transform.Position.ToVector2(), PlaceOf(mecha), spring.Get<CapturableScript>()!.range);

    private static bool IsFrozen(SquadBehaviour mecha) =>
        UnitOf(mecha) is { Exists: true } unit && unit.Get<ModifiersBehaviour>()?.GetModifier(ModifierIdentifiers.GaarIceThrowerStunModifier) != null;

    private static Vector2 PlaceOf(SquadBehaviour mecha) => mecha.Transform.Position.ToVector2();

    private static SceneObject? UnitOf(SquadBehaviour mecha) => mecha.squadSlots is [{ unit: { Exists: true } unit }, ..] ? unit : null;
}
