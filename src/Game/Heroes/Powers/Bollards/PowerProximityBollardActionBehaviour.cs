using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Rises when an enemy comes near, and strikes all around with lightning until nobody is left. Only raised and idle can it be hit.</summary>
public partial class PowerProximityBollardActionBehaviour : ActionBehaviour, RangeProvider, RateOfFire, Poolable, IConfigurationReceiver
{
    [NameOf("clip")] public string attackAnimationName = "power_proximity_bollard_attack";
    [NameOf("clip")] public string idleOnAnimationName = "power_proximity_bollard_idle_on";
    [NameOf("clip")] public string idleOffAnimationName = "power_proximity_bollard_idle_off";
    [NameOf("clip")] public string onAnimationName = "power_proximity_bollard_on";
    [NameOf("clip")] public string offAnimationName = "power_proximity_bollard_off";

    /// <summary>Its own object's, if content names none.</summary>
    public SpriteAnimator? animator;

    [NameOf("sound")] public string riseSoundName = "";

    private readonly Action<SpriteAnimator, Clip> onCompleted;
    private readonly Action<SpriteAnimator, Clip, int> onFrameEvent;
    private readonly Range range = new();
    private readonly Accumulator cooldown = new() { total = 1.5f }, findTargetCooldown = new() { total = 1 };
    private readonly AttackTarget attackTarget = new();
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new();
    private TargetableBehaviour targetable = null!; // these from its creation on
    private Clip attackClip = null!, idleOnClip = null!, idleOffClip = null!, onClip = null!, offClip = null!;
    private AudioHandlerSoundGroup riseSound = null!;
    private bool attackPerformed, attackCompleted;

    public PowerProximityBollardActionBehaviour() => (onCompleted, onFrameEvent) = (OnAnimationCompleted, OnFrameEvent);

    public ProximityBollandState State { get; private set; }

    /// <summary>Kept for those who ask; a bollard has its own pace.</summary>
    public float RateOfFireMultiplier { get; set; } = 1;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public virtual float GetEffectiveRange() => range.maxRange;

    public void SetTarget(TargetableBehaviour? target) => attackTarget.SetTarget(target);

    public override void RunPassive()
    {
        if (!targetable.IsAlive()) return;
        if (findTargetCooldown.IsFull())
        {
            SetTarget(FindTarget());
            findTargetCooldown.Reset();
        }
        attackTarget.Update();
        DropLostTarget();
        if (isActive) return;
        if (attackTarget.HasTarget() && State == ProximityBollandState.IDLE_OFF)
        {
            SetState(ProximityBollandState.ON);
            riseSound.Play(Transform);
        }
        else if (!attackTarget.HasTarget() && State == ProximityBollandState.IDLE_ON) SetState(ProximityBollandState.OFF);
    }

    public override bool Run()
    {
        if (!CheckRunConditions(checkTarget: true) || !attackPerformed && State != ProximityBollandState.IDLE_ON) return false;
        isActive = true;
        if (!attackPerformed)
        {
            (attackPerformed, attackCompleted) = (true, false);
            SetState(ProximityBollandState.ATTACKING);
        }
        else if (attackCompleted)
        {
            cooldown.Reset();
            attackPerformed = false;
        }
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        attackPerformed = attackCompleted = false;
        cooldown.Reset();
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => cooldown.Reset();

    protected virtual TargetableBehaviour? FindTarget() =>
        targetable.CanAttack ? targetSearcher.FindTarget(searcherParams, range, targetable.GetPosition()) : null;

    protected virtual bool CheckRunConditions(bool checkTarget)
    {
        if (!targetable.IsAlive() || !cooldown.IsFull()) return false;
        if (!checkTarget) return true;
        DropLostTarget();
        return attackTarget.HasTarget();
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        damageModifier = Get<DamageModifierBehaviour>();
        findTargetCooldown.Randomize(); // those dropped together don't strike as one
        cooldown.Randomize();
        targetSearcher.Init();
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
        if (animator == null) animator = Get<SpriteAnimator>();
        var clips = SpriteCache.Instance;
        (attackClip, idleOnClip, idleOffClip) =
            (clips.GetAnimation(attackAnimationName), clips.GetAnimation(idleOnAnimationName), clips.GetAnimation(idleOffAnimationName));
        (onClip, offClip) = (clips.GetAnimation(onAnimationName), clips.GetAnimation(offAnimationName));
        riseSound = new AudioHandlerSoundGroup(riseSoundName);
        PrepareDischarge();
        SetState(ProximityBollandState.IDLE_OFF);
    }

    protected override void OnEnable()
    {
        animator!.Completed.Add(onCompleted);
        animator.FrameEvent.Add(onFrameEvent);
        attackTarget.LoseTarget();
        SetState(ProximityBollandState.IDLE_OFF);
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
        if (!attackTarget.HasTarget()) return;
        if (!targetable.CanAttack || !targetSearcher.ValidateTarget(searcherParams, range, targetable.GetPosition(), attackTarget.GetTarget()))
            attackTarget.LoseTarget();
    }

    private void SetState(ProximityBollandState state)
    {
        State = state;
        targetable.canBeTarget = state == ProximityBollandState.IDLE_ON;
        animator!.Play(state switch
        {
            ProximityBollandState.IDLE_ON => idleOnClip,
            ProximityBollandState.ATTACKING => attackClip,
            ProximityBollandState.OFF => offClip,
            ProximityBollandState.ON => onClip,
            _ => idleOffClip,
        });
    }

    private void OnAnimationCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip == attackClip) attackCompleted = true;
        if (clip == attackClip || clip == onClip) SetState(ProximityBollandState.IDLE_ON);
        else if (clip == offClip) SetState(ProximityBollandState.IDLE_OFF);
    }

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (clip == attackClip) Discharge();
    }
}
