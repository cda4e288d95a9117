using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// Mechas between ice and warm water. A frozen one doesn't warm up, and can't help itself: another one has to come and stand beside it. After that, ice
/// melts off it for a while, long enough to get to the throwers. Only warm water repairs them, but a stone in the water freezes everybody who bathes. After
/// the last spring, all of them are warm enough for any ice.
/// </summary>
/// <param name="springs">Each is gone once it has warmed somebody up.</param>
/// <param name="owner">Ends all this with itself.</param>
internal sealed class ColdMechas(List<PickupScript> springs, Component owner)
{
    private const string Ice = ModifierIdentifiers.GaarIceThrowerStunModifier;
    private const float Beside = 110;
    private const float Together = 3, Respite = 2, Warm = 6; // seconds
    private const float Repair = 0.03f;                      // of its health, each second

    private readonly HashSet<SquadBehaviour> frozen = [], onTheWay = []; // the second: before the ice
    private readonly HashSet<SquadBehaviour> frozenTogether = [];

    /// <summary>Somebody has been hit, and nobody is there to help.</summary>
    public bool IsOneStuck { get; private set; }

    /// <summary>Several are frozen in the same water.</summary>
    public bool IsBathFrozen => frozenTogether.Count > 0;

    /// <summary>To be called from time to time.</summary>
    public void Update(List<SquadBehaviour> mechas)
    {
        IsOneStuck = false;
        foreach (var known in (ReadOnlySpan<HashSet<SquadBehaviour>>)[frozen, onTheWay, frozenTogether]) known.IntersectWith(mechas); // some have fallen
        var areWarm = springs.TrueForAll(static spring => spring == null);
        foreach (var spring in springs)
            if (spring != null) FreezeTogether(mechas.FindAll(mecha => IsIn(spring, mecha) && IsIn(spring, mecha.rallyPoint)));
        foreach (var mecha in mechas)
        {
            if (IsFrozen(mecha))
            {
                frozen.Add(mecha);
                var isHelped = areWarm || !frozenTogether.Contains(mecha)
                    && mechas.Exists(other => other != mecha && !IsFrozen(other) && Vector2.Distance(PlaceOf(other), PlaceOf(mecha)) < Beside);
                IsOneStuck |= !isHelped;
                if (!isHelped) continue;
                Thaw(mecha);
            }
            frozenTogether.Remove(mecha);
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

    /// <summary>Anybody who is already leaving isn't frozen. Nobody can help, but after that ice there is always a moment to leave.</summary>
    private void FreezeTogether(List<SquadBehaviour> bathers)
    {
        if (bathers.Count < 2) return;
        if (bathers.Where(mecha => !frozen.Contains(mecha)).Select(IceOn).FirstOrDefault(static ice => ice != null) is { } stone)
            foreach (var mecha in bathers)
            {
                ModifierUtils.AddModifier<BaseStunModifier>(UnitOf(mecha)!, Ice, ice =>
                {
                    ice.Configure(stone);
                    ice.Duration.total = Together;
                });
                Protect(mecha, Together + Respite);
                frozenTogether.Add(mecha);
            }
    }

    private void Thaw(SquadBehaviour mecha)
    {
        UnitOf(mecha)!.Get<ModifiersBehaviour>()!.RemoveModifier(Ice);
        Protect(mecha, Warm);
    }

    /// <summary>No stone can freeze it for so long.</summary>
    private void Protect(SquadBehaviour mecha, float seconds)
    {
        var modifiers = UnitOf(mecha)!.Get<ModifiersBehaviour>()!;
        modifiers.CanReceiveModifier = false;
        Work.Call(owner, seconds, () => modifiers.CanReceiveModifier = true);
    }

    private void Bathe(SquadBehaviour mecha)
    {
        if (UnitOf(mecha) is not { Exists: true } unit || unit.Get<UnitPassiveRegenerationBehaviour>() is not { Exists: true } repair) return;
        repair.regenPerSecond = IsBathing(mecha) && !IsBathFrozen ? Repair * unit.Get<HealthBehaviour>()!.GetTotalHealth() : 0;
    }

    private bool IsBathing(SquadBehaviour mecha) => springs.Exists(spring => spring != null && IsIn(spring, mecha));

    private static bool IsIn(PickupScript spring, SquadBehaviour mecha) => IsIn(spring, PlaceOf(mecha));

    private static bool IsIn(PickupScript spring, Vector2 place) =>
        Utils.IsInRange(spring.Transform.Position.ToVector2(), place, spring.Get<CapturableScript>()!.range);

    private static bool IsFrozen(SquadBehaviour mecha) => IceOn(mecha) != null;

    private static BaseStunModifier? IceOn(SquadBehaviour mecha) =>
        UnitOf(mecha) is { Exists: true } unit ? unit.Get<ModifiersBehaviour>()?.GetModifier(Ice) as BaseStunModifier : null;

    private static Vector2 PlaceOf(SquadBehaviour mecha) => mecha.Transform.Position.ToVector2();

    private static SceneObject? UnitOf(SquadBehaviour mecha) => mecha.squadSlots is [{ unit: { Exists: true } unit }, ..] ? unit : null;
}
