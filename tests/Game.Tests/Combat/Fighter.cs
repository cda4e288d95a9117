using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

/// <summary>A unit that shoots, configured with a damage of 1 and a range of 100, and the physics steps in which it did so.</summary>
internal sealed class Fighter
{
    public readonly TargetableBehaviour Unit;
    public readonly RangeAttackBehaviour Attack;
    public readonly ReloadAttackBehaviour Reload;
    public readonly List<int> Shots = [];

    private readonly long start = Time.Step;

    public Fighter(string player, float x = 0, float y = 0, float reload = 1, Action<TargetableBehaviour>? fill = null)
    {
        Unit = Field.AddUnit(player, x, y, fill: t =>
        {
            var attack = t.Object.Add<RangeAttackBehaviour>();
            attack.damageCooldown.cooldown = 0.2f;
            t.Object.Add<ReloadAttackBehaviour>().reloadable = attack;
            fill?.Invoke(t);
            t.Object.Add<ActionsBehaviour>();
        });
        (Attack, Reload) = (Unit.Get<RangeAttackBehaviour>()!, Unit.Get<ReloadAttackBehaviour>()!);
        Attack.OnConfiguration(Field.Settings($$"""
            {
              "damage": { "minDamage": 1.0, "maxDamage": 1.0, "rangeType": 1 },
              "range": { "maxRange": 100.0, "reload": {{reload.ToString("0.0##", System.Globalization.CultureInfo.InvariantCulture)}} }
            }
            """));
        Attack.OnStopRunning(); // looks for a target immediately
        Attack.RaiseFireEvent.Add((_, _) => Shots.Add((int)(Time.Step - start)));
    }

    public static Fighter Soldier(float x = 0, float y = 0) => new(Players.PLAYER_0, x, y);

    /// <summary>The number of steps from each shot to the next.</summary>
    public IEnumerable<int> Pauses => Shots.Zip(Shots.Skip(1), (first, second) => second - first);
}
