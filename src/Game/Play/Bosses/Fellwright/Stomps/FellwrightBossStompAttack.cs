using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Bosses;

/// <summary>A point where the ground bursts under the boss's hands and hurts the units there.</summary>
[Requires(typeof(FellwrightBossDecal))]
public sealed class FellwrightBossStompAttack : Component
{
    private readonly Damage damage = new();
    private readonly List<string> teams = [];
    private readonly Action burst;
    private FellwrightBossDecal decal = null!;

    /// <summary>The controller's own factors, from the strongest hit to the weakest.</summary>
    private float[] damageFactors = [];

    private Vector3 position;
    private FellwrightBossDecalDamage level;

    public FellwrightBossStompAttack() => burst = Burst;

    public void Configure(Damage damage, List<string> teams, float[] damageFactors)
    {
        this.damage.SetDamage(damage);
        this.teams.Clear();
        this.teams.AddRange(teams);
        this.damageFactors = damageFactors;
    }

    public void Attack(Vector3 position, float attackDelay, FellwrightBossDecalDamage level)
    {
        (this.position, this.level) = (position, level);
        Work.Call(this, attackDelay, burst);
    }

    protected override void OnCreate() => decal = Get<FellwrightBossDecal>()!;

    private void Burst()
    {
        var factor = damageFactors[Array.IndexOf(FellwrightBossDecal.damageDecalTypes, level)];
        damage.minDamage *= factor;
        damage.maxDamage *= factor;
        Utils.DoDamage(null, position, new DamageParameter { damage = damage, targetPlayers = teams });
        decal.Explode(position.X, position.Y, level);
    }
}
