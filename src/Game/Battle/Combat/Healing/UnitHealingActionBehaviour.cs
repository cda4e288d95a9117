using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>Heals the allies around it once they have lost enough health together.</summary>
[Setting("healing_skill?.minRange", Into = "range.minRange")]
[Setting("healing_skill?.maxRange", Into = "range.maxRange")]
[Setting("healing_skill?.cooldown", Into = "cooldown")]
public partial class UnitHealingActionBehaviour : PhasedAbility
{
    public Template? healModifierEffectTemplate;
    public string modifierIdentifier = "Healing";

    private readonly TargetSearcher targetSearcher = new ClosestTargetSearcher();
    [Setting("healing_skill?")] protected readonly TargetSearcherParams searcherParams = new();
    private readonly List<TargetableBehaviour> targets = [];
    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private readonly Action<BaseHealingModifier> healingConfiguration;

    /// <summary>The total health of one cast, divided among all allies in range.</summary>
    [Setting("healing_skill?.totalHealth")] private float totalHealth;
    [Setting("healing_skill?.duration")] private float effectDuration;
    [Setting("healing_skill?.maxUnits")] private int maxUnitsAffected;

    /// <summary>The share of <see cref="totalHealth"/> that they must have lost before it heals them.</summary>
    [Setting("healing_skill?.minHealthFactor")] private float minHealthFactor = 0.1f;

    public UnitHealingActionBehaviour() => healingConfiguration =
        healing => healing.Configure(healModifierEffectTemplate, effectDuration, totalHealth / targets.Count);

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override void RunPassive()
    {
        base.RunPassive();
        findTargetsCooldown.Increase(Time.Delta);
    }

    public override bool AbilityCondition()
    {
        RecalculateTargets();
        var missing = 0f;
        foreach (var target in targets)
        {
            if (!target.IsLiving) continue;
            missing += target.health!.GetMissingHealth();
            if (missing > minHealthFactor * totalHealth) return true;
        }
        targets.Clear();
        return false;
    }

    public void PerformAbility()
    {
        RecalculateTargets();
        var healed = 0;
        foreach (var target in targets)
        {
            if (target == null || !target.IsLiving || target.health!.IsFull()) continue;
            if (healed++ == maxUnitsAffected) break;
            ModifierUtils.AddModifier(target.modifiers, modifierIdentifier, healingConfiguration);
        }
        targets.Clear();
    }

    protected override void TakeEffect() => PerformAbility();

    protected override void OnCreate()
    {
        base.OnCreate();
        targetSearcher.Init();
        searcherParams.source = targetable;
        searcherParams.transform = Transform;
        searcherParams.ignoreBarriers = true;
        searcherParams.targetType = TargetType.Unit;
        searcherParams.checkInsideVision = false;
        searcherParams.targetAllianceType = PlayerAllianceType.Ally;
    }

    private void RecalculateTargets()
    {
        if (!findTargetsCooldown.IsFull()) return;
        findTargetsCooldown.Reset();
        targets.Clear();
        targetSearcher.CollectValidTargets(searcherParams, range, Transform.Position.ToVector2(), targets);
    }
}
