using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Shields some of the allies around it. Each of them has to wait before the next shield.</summary>
[Setting("shieldPower.cooldown", Into = "cooldown")]
public abstract partial class UnitShieldBehaviour : PhasedAbility, IConfigurationReceiver
{
    public Template? shieldModifierEffectTemplate;

    protected readonly TargetSearcherParams searcherParams = new();
    [Setting("shieldPower.shieldDuration", Into = "shieldDuration")]
    [Setting("shieldPower.shieldHealth", Into = "shieldHitpoints")]
    [Setting("shieldPower.shieldInvulnerableTime", Into = "invulnerableTime")]
    protected UnitShieldModifierConfiguration shieldConfiguration;
    [Setting("shieldPower.afterShieldTimeDuration")] protected float afterShieldTimeDuration;
    [Setting("shieldPower.maxUnits")] protected int maxUnitsAffected;

    private readonly TargetSearcher targetSearcher = new ClosestTargetSearcher();
    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private readonly List<TargetableBehaviour> targets = [];
    private readonly PoolableReferenceList<TargetableBehaviour> shieldTargets = new(); // of this cast
    private readonly Action<UnitShieldModifier> configureShield;
    private readonly Action<BaseDurationModifier> configurePause;

    protected UnitShieldBehaviour()
    {
        configureShield = shield => shield.Configure(shieldConfiguration with { effectTemplate = shieldModifierEffectTemplate });
        configurePause = pause => pause.Configure(null, shieldConfiguration.shieldDuration + afterShieldTimeDuration);
    }

    /// <summary>Marks the unit that is about to be shielded.</summary>
    protected abstract TargetMark ShieldingMark { get; }

    protected abstract string ShieldIdentifier { get; }

    /// <summary>The modifier that keeps a unit from getting another shield too soon.</summary>
    protected abstract string PauseIdentifier { get; }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition()
    {
        if (findTargetsCooldown.IsFull()) RecalculateTargets();
        foreach (var target in targets)
            if (ValidateTarget(target)) return true;
        return false;
    }

    public override void RunPassive()
    {
        base.RunPassive();
        findTargetsCooldown.Increase(Time.Delta);
    }

    public override void OnStartRunning()
    {
        shieldTargets.Clear();
        for (var i = 0; i < targets.Count && shieldTargets.Count < maxUnitsAffected; i++)
        {
            if (!ValidateTarget(targets[i])) continue;
            ShieldingMark.Put(targets[i]);
            shieldTargets.Add(targets[i]);
        }
        targets.Clear();
        abilityAnimation.PlayStart(this);
    }

    public void PerformAbility()
    {
        for (var i = 0; i < shieldTargets.Count; i++)
        {
            var ally = shieldTargets.Get(i);
            if (ally == null || !ally.IsAlive()) continue;
            ModifierUtils.AddModifier(ally.modifiers, ShieldIdentifier, configureShield);
            ModifierUtils.AddModifier(ally.modifiers, PauseIdentifier, configurePause);
        }
        shieldTargets.Clear();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var isEnabled = abilityEnabled;
        SetEnabled(false);
        var block = configuration.GetConfiguration("shieldPower");
        (range.minRange, range.maxRange) = (0, block.GetFloat("range"));
        cooldown.Deplete();
        SetEnabled(block.GetBool("specialEnabled", isEnabled));
    }

    protected override void TakeEffect() => PerformAbility();

    protected virtual bool ValidateTarget(TargetableBehaviour target) =>
        target != null && target.IsAlive() && target.modifiers != null && !ShieldingMark.IsOn(target)
        && target.modifiers.GetModifier(ShieldIdentifier) == null && target.modifiers.GetModifier(PauseIdentifier) == null;

    protected override void OnCreate()
    {
        base.OnCreate();
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
        searcherParams.ignoreBarriers = true;
        searcherParams.targetType = TargetType.Unit;
        searcherParams.checkInsideVision = false;
        searcherParams.ignoreCanBeTarget = true;
        searcherParams.ignoreSelf = false;
        searcherParams.targetAllianceType = PlayerAllianceType.Ally;
        targetSearcher.Init();
    }

    private void RecalculateTargets()
    {
        findTargetsCooldown.Reset();
        targets.Clear();
        targetSearcher.CollectValidTargets(searcherParams, range, targetable!.GetPosition(), targets);
    }
}
