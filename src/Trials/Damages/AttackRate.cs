using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>How often per minute a unit uses one of its attacks: according to its settings, and in a fight with five enemies.</summary>
/// <param name="Possible">What it would be if the unit never did anything else.</param>
internal sealed record AttackRate(string Attacker, bool HasSpecials, string Attack, float Meant, float Measured, float Possible)
{
    private const int Seconds = 240, Enemies = 5;
    private const float Tolerance = 0.1f;

    public string Title => HasSpecials ? $"{Attacker} +" : Attacker;

    public bool IsRight => Measured <= Meant * (1 + Tolerance) && Possible >= Meant * (1 - Tolerance);

    public static IEnumerable<AttackRate> Measure(Attacker attacker, Template enemy, bool withSpecials)
    {
        var field = new DamageField(1, withSpecials);
        var (arrival, place) = field.Bring(attacker);
        var unit = arrival.Unit;
        if (unit == null) return [];
        for (var i = 0; i < Enemies; i++) Victim.Bring(enemy, place + new Vector2(70 + 15 * i, 30 * i - 60));
        var counters = CountersOf(unit);
        field.Run(Seconds);
        return counters.Select(counter =>
            new AttackRate(attacker.Name, withSpecials, counter.Attack.GetType().Name, counter.Meant, counter.Measured, counter.Possible));
    }

    private static List<AttackCounter> CountersOf(SceneObject unit)
    {
        var (reloads, abilities, counters) = (new List<ReloadAttackBehaviour>(), new List<GenericAbilityBase>(), new List<AttackCounter>());
        unit.GetAll(reloads);
        unit.GetAll(abilities);
        foreach (var reload in reloads)
        {
            if (reload.reloadable is not RangeAttackBehaviour) continue;
            var counter = unit.Add<ShotCounter>();
            counter.Watch(reload);
            counters.Add(counter);
        }
        foreach (var ability in abilities)
        {
            if (!ability.abilityEnabled) continue;
            var counter = unit.Add<AbilityCounter>();
            counter.Watch(ability);
            counters.Add(counter);
        }
        return counters;
    }
}
