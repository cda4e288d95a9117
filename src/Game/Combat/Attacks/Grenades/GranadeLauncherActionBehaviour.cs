using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>Throws or shoots a grenade in an arc, with a target, a range and a pace of its own beside the unit's usual attack.</summary>
public partial class GranadeLauncherActionBehaviour : ActionBehaviour, Poolable, IConfigurationReceiver, Skinnable
{
    /// <summary>Members of a squad who shoot reach as far as their squad.</summary>
    public readonly Range range = new();
    public readonly Damage damage = new();

    /// <summary>Between two launches, and what chance adds to it.</summary>
    public readonly Accumulator cooldown = new() { total = 4 };
    public readonly Accumulator randomDelay = new() { total = 0.15f };

    /// <summary>With an event when the grenade leaves.</summary>
    [NameOf("clip")] public string launchAnimationName = "";

    /// <summary>Its own object's or a child's, if content names none.</summary>
    public SpriteAnimator? animator;

    /// <summary>Turns to the target before it launches.</summary>
    public bool flipToTarget = true;

    protected readonly AttackTarget attackTarget = new();
    protected readonly TargetSearcher targetSearcher = new ClosestTargetSearcher();
    protected readonly TargetSearcherParams searcherParams = new();
    protected TargetableBehaviour targetable = null!; // these from its creation on
    protected SquadMemberBehaviour? squadMemberBehaviour;

    private readonly Accumulator findTargetCooldown = new() { total = 1 };
    private readonly Action<SpriteAnimator, Clip> onCompleted; // made once, as the next: units come and go all the time
    private readonly Action<SpriteAnimator, Clip, int> onFrameEvent;
    private DamageModifierBehaviour? damageModifier;
    private Clip launchAnimationClip = null!;
    private bool launchPerformed, launchCompleted;

    public GranadeLauncherActionBehaviour() => (onCompleted, onFrameEvent) = (OnAnimationCompleted, OnFrameEvent);

    protected bool IsLaunching => launchPerformed;

    private SquadBehaviour? Squad => squadMemberBehaviour == null ? null : squadMemberBehaviour.squad;

    private SquadBehaviour? ShootingSquad => damage.rangeType == RangeType.Melee ? null : Squad;

    public Range GetRange() => ShootingSquad is var squad && squad != null ? squad.attackRange : range;

    public Vector2 GetRangeCenter() => ShootingSquad is var squad && squad != null ? squad.Transform.Position.ToVector2() : GetPosition();

    public Vector2 GetPosition() => targetable.GetPosition();

    public virtual void SetTarget(TargetableBehaviour? target) => attackTarget.SetTarget(target);

    public bool CanAttackTarget(TargetableBehaviour? target) =>
        targetable.CanAttack && targetSearcher.ValidateTarget(searcherParams, GetRange(), GetRangeCenter(), target);

    public override void RunPassive()
    {
        if (!targetable.IsAlive()) return;
        if (findTargetCooldown.IsFull())
        {
            SetTarget(targetable.CanAttack ? targetSearcher.FindTarget(searcherParams, GetRange(), GetRangeCenter()) : null);
            findTargetCooldown.Reset();
        }
        attackTarget.Update();
        DropLostTarget();
    }

    public override bool Run()
    {
        if (!CheckRunConditions(checkTarget: true)) return false;
        isActive = true;
        return PerformLaunch();
    }

    /// <summary>Time passes with each call.</summary>
    public virtual bool CheckRunConditions(bool checkTarget)
    {
        if (!targetable.IsAlive() || !cooldown.IsFull()) return false;
        if (checkTarget)
        {
            DropLostTarget();
            if (!attackTarget.HasTarget()) return false;
        }
        randomDelay.Increase(Time.Delta);
        return randomDelay.IsFull();
    }

    /// <summary>Begins the launch or goes on with it.</summary>
    public virtual bool PerformLaunch()
    {
        if (!launchPerformed)
        {
            if (Squad is var squad && squad != null) squad.PlayUpgradeOneSound();
            if (flipToTarget && animator!.Sprite is var sprite && sprite != null) sprite.FlipX = attackTarget.GetTargetPosition().X < GetPosition().X;
            animator!.PlayFromFrame(launchAnimationClip, 0);
            (launchPerformed, launchCompleted) = (true, false);
            return true;
        }
        if (!launchCompleted) return true;
        cooldown.Reset();
        randomDelay.Randomize();
        launchPerformed = false;
        return isActive;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        launchPerformed = launchCompleted = false;
        cooldown.Reset();
        randomDelay.Randomize();
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => cooldown.Reset();

    public virtual void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("range", null) is { } reach)
        {
            range.minRange = reach.GetFloat("minRange", range.minRange);
            range.maxRange = reach.GetFloat("maxRange", range.maxRange);
        }
        cooldown.total = configuration.GetFloat("cooldown", cooldown.total);
        ConfigurationUtils.ConfigureDamage(configuration, damage, searcherParams);
    }

    public void UpdateSkin(string postfix)
    {
        launchAnimationName += postfix;
        launchAnimationClip = SpriteCache.Instance.GetAnimation(launchAnimationName);
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        damageModifier = Get<DamageModifierBehaviour>();
        findTargetCooldown.Randomize(); // a squad doesn't launch as one man
        cooldown.Randomize();
        targetSearcher.Init();
        targetSearcher.IsBetterTargetThanPreviousFn = null;
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
        if (animator == null) animator = GetInChildren<SpriteAnimator>();
        launchAnimationClip = SpriteCache.Instance.GetAnimation(launchAnimationName);
        if (targetable.playerName != Players.PLAYER_0) useEstimatedPosition = false;
    }

    protected override void OnEnable()
    {
        if (squadMemberBehaviour == null) squadMemberBehaviour = Get<SquadMemberBehaviour>();
        animator!.Completed.Add(onCompleted);
        animator.FrameEvent.Add(onFrameEvent);
    }

    protected override void OnDisable()
    {
        attackTarget.LoseTarget();
        animator!.Completed.Remove(onCompleted);
        animator.FrameEvent.Remove(onFrameEvent);
    }

    protected override void OnPhysicsStep()
    {
        findTargetCooldown.Increase(Time.Delta);
        cooldown.Increase(Time.Delta);
    }

    private void DropLostTarget()
    {
        if (attackTarget.HasTarget() && !CanAttackTarget(attackTarget.GetTarget())) attackTarget.LoseTarget();
    }

    private void OnAnimationCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip == launchAnimationClip) launchCompleted = true;
    }

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (clip == launchAnimationClip) LaunchGranade();
    }
}
