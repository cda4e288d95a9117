using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Army;

/// <summary>
/// Single heavy shots, distributed among different targets if possible. Some of them are deadly. This is decided when the target is
/// selected, so that the shot can be announced.
/// </summary>
public class BaseSniperRangeAttackScript : RangeAttackBehaviourWithReloadAndProjectile
{
    public Template? sniperInstakillProjectile;
    public readonly Damage sniperInstakillDamage = new();

    protected readonly Accumulator instakillCooldown = new() { total = 0 };
    protected readonly Damage sniperDefaultDamage = new();
    protected Template sniperDefaultProjectile = null!;
    protected bool instakillEnabled;

    /// <summary>From 0 to 1.</summary>
    protected float instakillProbability = 0.5f;

    private readonly TargetMark mark = new(ModifierIdentifiers.ArmySniperDistributeTarget, 2);
    private readonly Action<ArmyAimTargetScript> onTargetLost;
    private ArmySniperAimTargetScript? aimScript;
    private bool nextShootIsInstakill;

    public BaseSniperRangeAttackScript() => onTargetLost = OnTargetLost;

    /// <summary>Raised after each shot; passes whether it was deadly.</summary>
    public Event<bool> OnFireCallback { get; } = new();

    /// <summary>Whether the unit has learned deadly shots and is allowed to fire them now.</summary>
    protected virtual bool CanLoadInstakill => instakillEnabled;

    // The projectile of all normal shots.
    protected virtual Template DefaultProjectile => sniperDefaultProjectile;
    protected virtual Damage DefaultDamage => sniperDefaultDamage;

    public override void RunPassive()
    {
        if (CanLoadInstakill) instakillCooldown.Increase(Time.Delta);
        base.RunPassive();
    }

    public override bool Run()
    {
        if (nextShootIsInstakill && !CanInstakill(GetTarget())) SwitchToDefault();
        return base.Run();
    }

    public override bool Fire()
    {
        var fired = base.Fire();
        if (fired) OnFireCallback.Raise(nextShootIsInstakill);
        PrepareNextAttack();
        return fired;
    }

    public override void FindClosestTarget()
    {
        base.FindClosestTarget();
        var target = GetTarget();
        if (target == null) return;
        mark.Put(target);
        if (nextShootIsInstakill) ArmySniperInstakillModifier.Apply(targetable!, target);
    }

    public override TargetableBehaviour? FindBestTarget(Range range, Vector2 rangeCenter)
    {
        if (CanLoadInstakill && CanAttack && instakillCooldown.IsFull())
        {
            var normalType = searcherParams.targetType;
            searcherParams.targetType = TargetType.Unit;
            var victim = base.FindBestTarget(range, rangeCenter);
            searcherParams.targetType = normalType;
            if (CanInstakill(victim) && SwitchToInstakill()) return victim;
        }
        SwitchToDefault();
        return base.FindBestTarget(range, rangeCenter);
    }

    /// <summary>Always true, because aiming has already turned the gun.</summary>
    public override bool IsTargetInFireAngle() => true;

    public override void OnPooled()
    {
        SwitchToDefault();
        base.OnPooled();
    }

    public override void OnConfiguration(Configuration configuration)
    {
        SwitchToDefault(); // otherwise the settings would be applied to the deadly shot
        base.OnConfiguration(configuration);
        sniperDefaultDamage.SetDamage(damage);
    }

    protected override bool ShouldLoseTargetIfCantAttackOnRunPassive() => false;

    protected override void OnCreate()
    {
        sniperDefaultProjectile = projectileTemplate;
        sniperDefaultDamage.SetDamage(damage);
        base.OnCreate();
        aimScript = Get<ArmySniperAimTargetScript>();
        targetSearcher.IsBetterTargetThanPreviousFn = IsBetterTargetThanPrevious;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (aimScript != null) aimScript.EventTargetLost.Add(onTargetLost);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (aimScript != null) aimScript.EventTargetLost.Remove(onTargetLost);
    }

    protected void SwitchToDefault()
    {
        if (nextShootIsInstakill)
        {
            projectileTemplate = DefaultProjectile;
            damage.SetDamage(DefaultDamage);
            nextShootIsInstakill = false;
        }
        if (aimScript != null) aimScript.SetInstakillEnabled(false);
    }

    private bool SwitchToInstakill()
    {
        if (nextShootIsInstakill) return true;
        if (sniperInstakillProjectile == null || Rng.Value > instakillProbability) return false;
        projectileTemplate = sniperInstakillProjectile;
        damage.SetDamage(sniperInstakillDamage);
        nextShootIsInstakill = true;
        if (aimScript != null) aimScript.SetInstakillEnabled(true);
        return true;
    }

    private void PrepareNextAttack()
    {
        if (nextShootIsInstakill) instakillCooldown.Deplete();
        SwitchToDefault();
    }

    private void OnTargetLost(ArmyAimTargetScript aim) => PrepareNextAttack();

    private bool CanInstakill(TargetableBehaviour? target) =>
        target != null && target.modifiers != null && target.targetType != TargetType.Structure && target.CanBeInstakilled && !IsMarkedByAnother(target);

    private bool IsMarkedByAnother(TargetableBehaviour target) =>
        target.modifiers!.GetModifier<ArmySniperInstakillModifier>() is { } deadly && deadly.Source != targetable;

    private int IsBetterTargetThanPrevious(float firstDistance, float secondDistance, TargetableBehaviour first, TargetableBehaviour second)
    {
        if (first.modifiers == null || second.modifiers == null) return 0;
        if (CanLoadInstakill && instakillCooldown.IsFull())
        {
            var order = IsMarkedByAnother(first).CompareTo(IsMarkedByAnother(second));
            if (order != 0) return order;
        }
        return mark.Comparer.Compare(first, second);
    }
}
