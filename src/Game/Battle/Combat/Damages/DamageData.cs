namespace Quellmarch.Combat;

/// <summary>One hit on its way to a target's health.</summary>
public struct DamageData
{
    public float damage;
    public DamageType damageType;
    public RangeType rangeType;
    public float armorPenetration;
    public bool instakill;
    /// <summary>Whether the target can show blood.</summary>
    public bool bleed;
    /// <summary>If the hit is deadly, the body disappears without a clip.</summary>
    public bool disableAnimation;
    private PoolableGameObjectStructReference poolableReference;

    public DamageData(SceneObject? source, float damage, DamageType damageType,
        RangeType rangeType, float armorPenetration = 0, bool instakill = false, bool disableAnimation = false)
    {
        this.damage = damage;
        this.damageType = damageType;
        this.rangeType = rangeType;
        this.armorPenetration = armorPenetration;
        this.instakill = instakill;
        this.disableAnimation = disableAnimation;
        bleed = true;
        poolableReference = new PoolableGameObjectStructReference(source);
    }

    /// <summary>The attacker; null after it has returned to its pool.</summary>
    [Living]
    public SceneObject? Source
    {
        get => poolableReference.Reference;
        set => poolableReference.Reference = value;
    }
}
