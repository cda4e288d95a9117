using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Kills its unit when its time is over. It looks like death from a hit.</summary>
public sealed class TimeToLiveDieWithDamageBehaviour : Component, Poolable
{
    private const float Deadly = 999999;

    public readonly Accumulator timeToDestroy = new() { total = 3 };

    private HealthBehaviour? health;

    public void Init(float destroyTime)
    {
        timeToDestroy.total = destroyTime;
        timeToDestroy.Reset();
    }

    public void OnPooled() => timeToDestroy.Deplete();

    protected override void OnCreate() => health = Get<HealthBehaviour>();

    protected override void OnPhysicsStep()
    {
        timeToDestroy.Increase(Time.Delta);
        // Repeated if something saves the unit.
        if (timeToDestroy.IsFull() && health != null)
            health.doDamage(new DamageData(null, Deadly, DamageType.Normal, RangeType.Melee, instakill: true) { bleed = false });
    }
}
