using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>
/// When there are several enemies, the leader of a squad shouts, which makes all units around him harder to hurt for a while. The
/// rest of the squad joins in, but without any further effect.
/// </summary>
[Setting("specialArmorBuff?.cooldown?", Into = "cooldown")]
[Setting("specialArmorBuff?.range?", Into = "range.maxRange")]
public sealed partial class ArmyMarineSpecialBuffActionBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    private const string Buff = "ArmyMarineArmorBuff";

    public Template? buffModifierEffectTemplate;
    public TargetType targetType = TargetType.Unit;

    /// <summary>The maximum number of affected units, including the leader.</summary>
    public int maxUnitsAffected = 1000;

    private readonly TargetSearcher targetSearcher = new ClosestTargetSearcher();
    private readonly TargetSearcherParams searcherParams = new();
    private readonly List<TargetableBehaviour> targetList = [], enemyList = [];
    private readonly List<UnitScript> squadUnits = [];
    private readonly Action<BaseArmorBuffModifier> configureBuff;
    private RangeAttack? rangeAttack;
    private SquadMemberBehaviour? squadMemberBehaviour;
    [Setting("specialArmorBuff?.duration?")] private float buffDuration = 3;
    [Setting("specialArmorBuff?.armorIncrement?")] private float armorIncrement = 50;
    [Setting("specialArmorBuff?.minSoldiersToBuff?")] private int minSoldiersToBuff;
    [Setting("specialArmorBuff?.minEnemiesInRange?")] private int minEnemiesInRangeToBuff = 3;
    private bool playAnimationQueued;

    public ArmyMarineSpecialBuffActionBehaviour() =>
        configureBuff = buff => buff.Configure(buffModifierEffectTemplate, buffDuration, armorIncrement);

    private bool IsLeader => squadMemberBehaviour != null && squadMemberBehaviour.IsLeader;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_2;

    /// <summary>Doesn't wait for the end of a magazine, which takes six seconds.</summary>
    public override void RunPassive()
    {
        base.RunPassive();
        if (!IsLeader || !abilityEnabled || isActive || !cooldown.IsFull() || !abilityConditionCooldown.IsFull()) return;
        if (!Exists(actions) || !actions.CanStopRunningAction(this)) return;
        if (AbilityCondition()) actions.StopRunningAction(this);
        else abilityConditionCooldown.Reset();
    }

    public override bool Run()
    {
        if (!playAnimationQueued || isActive) return base.Run();
        if (health == null || !health.IsAlive()) return false;
        if (clip != null && animator != null && !animator.IsPlaying(clip)) PlayAbilityAnimation();
        return true;
    }

    public override bool AbilityCondition()
    {
        if (!IsLeader) return false;
        targetList.Clear();
        targetSearcher.CollectValidTargets(searcherParams, range, targetable!.GetPosition(), targetList);
        if (!targetList.Contains(targetable)) targetList.Add(targetable);
        return targetList.Count > minSoldiersToBuff && CountEnemies() >= minEnemiesInRangeToBuff;
    }

    public override void OnStartRunning()
    {
        base.OnStartRunning();
        var squad = squadMemberBehaviour!.squad;
        if (squad != null) squad.PlayUpgradeTwoSound();
        RaiseArmor();
        QueueAnimation(true);
    }

    public override void OnStopRunning()
    {
        var wasLeading = isActive;
        base.OnStopRunning();
        playAnimationQueued = false;
        if (wasLeading) QueueAnimation(false);
    }

    public override void OnPooled()
    {
        base.OnPooled();
        playAnimationQueued = false;
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("specialArmorBuff", null);
        if (block == null) return;
        SetEnabled(block.GetBool("enabled", false));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        rangeAttack = Get<RangeAttack>();
        squadMemberBehaviour = Get<SquadMemberBehaviour>();
        searcherParams.source = targetable;
        searcherParams.transform = Transform;
        searcherParams.ignoreBarriers = true;
        searcherParams.checkStraightNavPath = false;
        searcherParams.targetType = targetType;
        searcherParams.targetAllianceType = PlayerAllianceType.Ally;
        targetSearcher.Init();
    }

    protected override void OnDisable()
    {
        if (isActive) QueueAnimation(false);
        playAnimationQueued = false;
    }

    /// <summary>Without an attack, no enemies are required.</summary>
    private int CountEnemies()
    {
        if (!Exists(rangeAttack)) return int.MaxValue;
        enemyList.Clear();
        rangeAttack.CollectValidTargets(enemyList);
        return enemyList.Count;
    }

    private void RaiseArmor()
    {
        for (var i = 0; i < targetList.Count && i < maxUnitsAffected; i++)
            if (targetList[i] is { Exists: true } ally && ally.IsActiveAndEnabled && ally.IsAlive() && ally.CanReceiveModifier)
                ModifierUtils.AddModifier(ally.modifiers, Buff, configureBuff);
        targetList.Clear();
    }

    private void QueueAnimation(bool queued)
    {
        var squad = squadMemberBehaviour!.squad;
        if (squad == null) return;
        squadUnits.Clear();
        squad.CollectUnits(squadUnits);
        foreach (var unit in squadUnits)
            if (unit.Object != Object && unit.Get<ArmyMarineSpecialBuffActionBehaviour>() is { } other) other.playAnimationQueued = queued;
    }
}
