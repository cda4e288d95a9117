using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Counts the hits on one enemy, and their damage.</summary>
internal sealed class BalanceDebugHitCounterBehaviour : Component
{
    /// <summary>If it isn't set, the health of its own object.</summary>
    public HealthBehaviour? health;

    private int enemyId; // identifies the enemy in the log

    public float DamageReceived { get; private set; }
    public int HitsReceived { get; private set; }

    protected override void OnCreate()
    {
        if (health == null) health = Get<HealthBehaviour>();
        enemyId = Rng.Range(0, int.MaxValue);
    }

    protected override void OnStart() => health!.EventDamageReceived.Add(CountHit);

    private void CountHit(HealthBehaviour hit, DamageData damage)
    {
        DamageReceived += damage.damage;
        HitsReceived++;
        Log.Info(FormattableString.Invariant($"BALANCE ENEMY HIT({enemyId}) - hits: {HitsReceived} - damage: {DamageReceived}"), this);
    }
}
