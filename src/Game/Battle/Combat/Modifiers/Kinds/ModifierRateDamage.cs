using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

public struct BaseDamageModifierConfiguration
{
    public Template? effectTemplate;
    public float duration;
    public float totalDamage;
    public DamageType damageType;
    /// <summary>The source of the damage.</summary>
    public SceneObject? damageSource;
    public bool bleed;
}

/// <summary>Divides a total damage into small hits over a period of time.</summary>
public sealed class ModifierRateDamage
{
    private readonly PoolableGameObjectReference damageSource = new();

    // Not reset between units.
    private readonly Accumulator damageTime = new() { total = Utils.RATE_DAMAGE_TIME };

    private float totalDamage;
    private bool bleed;
    private TargetableBehaviour? targetTargetable;

    /// <summary>The damage of one hit.</summary>
    public Damage Damage { get; } = new();

    public void Configure(in BaseDamageModifierConfiguration configuration)
    {
        totalDamage = configuration.totalDamage;
        Damage.damageType = configuration.damageType;
        damageSource.Reference = configuration.damageSource;
        bleed = configuration.bleed;
    }

    /// <summary>Without a duration, nothing is dealt.</summary>
    public void Add(SceneObject target, float duration)
    {
        targetTargetable = duration > 0 ? target.Get<TargetableBehaviour>() : null;
        if (duration > 0) Damage.minDamage = Damage.maxDamage = totalDamage * damageTime.total / duration;
    }

    public void Update(float dt)
    {
        if (targetTargetable == null) return;
        damageTime.Increase(dt);
        if (!damageTime.IsFull()) return;
        damageTime.Reset();
        DoDamage();
    }

    public void DoDamage()
    {
        if (targetTargetable == null || targetTargetable.health == null) return;
        targetTargetable.health.doDamage(
            new DamageData(damageSource.Reference, Damage.minDamage, Damage.damageType, Damage.rangeType, Damage.armorPenetration) { bleed = bleed });
    }

    public void Remove()
    {
        targetTargetable = null;
        damageSource.Reference = null;
    }
}
