using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// Takes away its main target, and as many smaller enemies around it as it has room for. They are helpless from its arrival until they are
/// taken or the ship has left. The timeline of its template controls the ship and calls methods here.
/// </summary>
public sealed partial class HeroShatraMothershipScript : Component, Poolable, TargetSearcherComparer, TargetSearcherValidator
{
    private const float StunDuration = 10;

    private static readonly Action<BaseStunModifier> stunConfigurator = static stun => stun.Configure(null, StunDuration);

    /// <summary>Has different states for calls with and without a target.</summary>
    public StateAnimator animator = null!;
    public string animationNormalName = "Normal", animationEmptyName = "Empty";

    [Carries(typeof(HeroShatraMothershipAbductionLight))] public Template ballLightTemplate = null!;

    /// <summary>The center of the search for more enemies.</summary>
    public Transform searcherTransform = null!;
    public Range range = new();

    private readonly TargetSearcherParams searcherParams = new()
    {
        player = Players.GetPlayerNumber(Players.PLAYER_0), targetAllianceType = PlayerAllianceType.Enemy,
        targetType = TargetType.Unit, movementTargetType = MovementSpaceType.All, ignoreBarriers = true,
    };
    private readonly ClosestTargetSearcher searcher = new();
    private readonly List<TargetableBehaviour> tempTargets = [];
    private readonly List<PoolableStructReference<TargetableBehaviour>> targets = []; // in the order in which they are taken
    private readonly AttackTarget attackTarget = new();
    private readonly float[] costPerUnitSize = [1, 2, 3, 5, 15];
    private readonly Accumulator nextAbduction = new();
    private float totalCost = 12;
    private int taken;
    private bool isAbducting;

    /// <summary>True if it has come for nobody.</summary>
    public bool IsEmpty => targets.Count == 0;

    /// <summary>Lasts until <see cref="ReleaseTarget"/> or the target's death.</summary>
    public static void DisableTargetForAbduction(TargetableBehaviour target)
    {
        ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.HeroShatraMothershipStun, stunConfigurator);
        SetHelpless(target, true);
    }

    public static void ReleaseTarget(TargetableBehaviour target)
    {
        SetHelpless(target, false);
        if (target.modifiers != null) target.modifiers.RemoveModifier(ModifierIdentifiers.HeroShatraMothershipStun);
    }

    public void Configure(Configuration extraTargets)
    {
        totalCost = extraTargets.GetFloat("totalCost", totalCost);
        extraTargets.GetFloatArray("costPerUnitSize", costPerUnitSize);
    }

    public void Init(AttackTarget attackTarget)
    {
        this.attackTarget.CopyFromAttackTarget(attackTarget);
        var main = this.attackTarget.GetTarget();
        animator.Play(main == null ? animationEmptyName : animationNormalName, 0);
        if (main != null) DisableTargetForAbduction(main);
        ChooseMore();
        if (main != null) targets.Add(new PoolableStructReference<TargetableBehaviour>(main));
        HideVision();
    }

    /// <summary>Smallest first.</summary>
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) => UnitSizeUtils.Compare(x!.unitSize, y!.unitSize);

    public bool IsValidTarget(TargetableBehaviour target) => target.CanBeInstakilled;

    /// <summary>Takes one enemy after the other within the given time.</summary>
    public void StartAbduction(float totalTime)
    {
        isAbducting = targets.Count > 0;
        if (!isAbducting) return;
        nextAbduction.total = totalTime / targets.Count;
        nextAbduction.Fill();
    }

    public new void Destroy() => PoolManager.ReturnToPoolOrDestroy(Transform.Parent!.Object);

    /// <summary>Enemies that haven't been taken by now are released.</summary>
    public void OnPooled()
    {
        for (; taken < targets.Count; taken++)
            if (targets[taken].Reference is { } left) ReleaseTarget(left);
        targets.Clear();
        (taken, isAbducting) = (0, false);
    }

    protected override void OnCreate()
    {
        (searcherParams.sorter, searcherParams.validator) = (this, this);
        searcher.Init();
        CreateSounds();
    }

    protected override void OnPhysicsStep()
    {
        if (!isAbducting) return;
        if (!nextAbduction.IsDue(Time.Delta)) return;
        var target = targets[taken++].Reference;
        if (target != null) AbductTarget(target);
        isAbducting = taken < targets.Count;
    }

    private static void SetHelpless(TargetableBehaviour target, bool helpless)
    {
        (target.CanAttack, target.CanBeTarget) = (!helpless, !helpless);
        if (target.health == null) return;
        (target.health.LifebarVisible, target.health.Invulnerable) = (!helpless, helpless);
    }

    /// <summary>As long as there is room. The main target doesn't need any.</summary>
    private void ChooseMore()
    {
        tempTargets.Clear();
        searcher.CollectValidTargets(searcherParams, range, searcherTransform.Position.ToVector2(), tempTargets);
        var spent = 0f;
        foreach (var target in tempTargets)
        {
            var size = Math.Min(UnitSizeUtils.GetOrderedValue(target.unitSize), costPerUnitSize.Length - 1);
            if (spent + costPerUnitSize[size] > totalCost) continue;
            spent += costPerUnitSize[size];
            DisableTargetForAbduction(target);
            targets.Add(new PoolableStructReference<TargetableBehaviour>(target));
        }
    }

    private void AbductTarget(TargetableBehaviour target)
    {
        var light = target.CanBeInstakilled ? PoolManager.Spawn(ballLightTemplate) : null;
        if (light == null) ReleaseTarget(target);
        else light.Get<HeroShatraMothershipAbductionLight>()!.Abduct(target);
    }
}
