using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Marks the largest enemy nearby, and hits it with all the charge of the power.</summary>
public partial class HeroSpaceshipHeavygunAbility : ActionBehaviour, Poolable, IConfigurationReceiver
{
    [Authored] private TargetableBehaviour _targetable = null!;
    [Authored] private RotationTrackingBehaviour _rotationTracking = null!;
    [Authored] private HeroSpaceshipControllerAsset _spaceshipControllerAsset = null!;
    [Authored] private Template? _targetingTemplate;

    /// <summary>The time before it aims again.</summary>
    [Authored] private readonly Accumulator _delayAfterFire = new();

    private readonly CustomAttackSingleTarget _attack = new();
    private HeroSpaceshipTargeting? _targeting;

    /// <summary>True if the ship can fire at all.</summary>
    public bool CanAttack { get; set; }

    /// <summary>A stage can turn this off.</summary>
    public bool IsAbilityEnabled { get; set; } = true;

    public bool IsReady => IsAiming && _attack.GetAttackTarget().HasTarget();

    public bool LacksTarget => IsAiming && !_attack.GetAttackTarget().HasTarget();

    private bool IsAiming => CanAttack && IsAbilityEnabled && _delayAfterFire.IsFull();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override bool Run() => isActive;

    public override void RunPassive()
    {
        _delayAfterFire.Increase(Time.Delta);
        if (IsAiming) _attack.Update(Time.Delta);
        ForgetFallen();
        if (!IsReady || !_targetable.IsAlive())
        {
            LoseTargeting();
            return;
        }
        if (_targeting == null) CreateTargeting();
        if (_targeting != null) _targeting.Target(_attack.GetAttackTarget().GetTarget()!);
    }

    public void CreateTargeting()
    {
        var mark = _targetingTemplate == null ? null : PoolManager.Spawn(_targetingTemplate);
        _targeting = mark == null ? null : mark.Get<HeroSpaceshipTargeting>();
    }

    public void LoseTargeting()
    {
        if (_targeting != null) _targeting.LoseTarget();
        _targeting = null;
    }

    /// <summary>Ends the current shot and its beams. Before the beams, the charge is kept.</summary>
    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (stage == Stage.Turning && power != null && _targetable.IsAlive())
        {
            power.IsActive = false; // the shot never came, so its charge stays
            power.SetChargeFactor(charge);
        }
        stage = Stage.Rest;
        foreach (var ray in _rays) ray.Hide();
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        _targeting = null;
        _instakillChanceMax = 0;
    }

    public void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("special_heavy_gun");
        ConfigurationUtils.ConfigureRange(block, _attack.range);
        ConfigurationUtils.ConfigureDamage(block, _damage, _attack.searcherParameters);
        ConfigurationUtils.ConfigureDamage(block, _areaDamage, null, "instakillAreaDamage");
        ConfigureShot(block);
    }

    protected override void OnCreate()
    {
        _attack.searcherParameters.source = _targetable;
        _attack.searcherParameters.transform = Transform;
        _attack.searcherParameters.sorter =
            new TargetComparerSequence([new TargetComparerByTargetType(TargetType.Unit), new TargetComparerInverter(new TargetComparerByUnitSize())]);
        _attack.Init(new ClosestTargetSearcher(), Transform);
        _delayAfterFire.Fill();
    }

    protected override void OnDisable()
    {
        if (_targeting != null) _targeting.LoseTarget(); // no one would update it anymore
        _targeting = null;
        if (isActive) StopRunning();
    }

    /// <summary>It only looks for targets twice a second, and a body lies there for a while.</summary>
    private void ForgetFallen()
    {
        if (_attack.GetAttackTarget().GetTarget() is { } target && !target.IsAlive()) _attack.ForceCollect();
    }
}
