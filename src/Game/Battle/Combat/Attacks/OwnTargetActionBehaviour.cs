using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>An attack with its own target and timing, in addition to the unit's usual one. It can react to events of the unit's clips.</summary>
public abstract class OwnTargetActionBehaviour : ActionBehaviour, Poolable
{
    /// <summary>The time between two attacks.</summary>
    public readonly Accumulator cooldown = new();

    /// <summary>If content sets none, the one on the same object or a child is used.</summary>
    public SpriteAnimator? animator;

    protected readonly AttackTarget attackTarget = new();
    protected readonly TargetSearcher targetSearcher = new ClosestTargetSearcher();
    protected readonly TargetSearcherParams searcherParams = new();
    protected TargetableBehaviour targetable = null!;
    protected DamageModifierBehaviour? damageModifier;

    private readonly Accumulator findTargetCooldown = new() { total = 1 };
    private readonly Action<SpriteAnimator, Clip> onCompleted; // this and the next are created once, because units are constantly created and pooled
    private readonly Action<SpriteAnimator, Clip, int> onFrameEvent;

    protected OwnTargetActionBehaviour(float pause)
    {
        cooldown.total = pause;
        onCompleted = (_, clip) => OnAnimationCompleted(clip);
        onFrameEvent = (_, clip, _) => OnFrameEvent(clip);
    }

    public abstract Range GetRange();

    public virtual Vector2 GetRangeCenter() => targetable.GetPosition();

    public virtual void SetTarget(TargetableBehaviour? target) => attackTarget.SetTarget(target);

    public bool CanAttackTarget(TargetableBehaviour? target) =>
        targetable.CanAttack && targetSearcher.ValidateTarget(searcherParams, GetRange(), GetRangeCenter(), target);

    public override void RunPassive()
    {
        if (!targetable.IsAlive()) return;
        if (findTargetCooldown.IsFull())
        {
            SetTarget(targetable.CanAttack ? FindTarget() : null);
            findTargetCooldown.Reset();
        }
        attackTarget.Update();
        LoseTargetIfCantAttackIt();
    }

    public virtual bool CheckRunConditions(bool checkTarget)
    {
        if (!targetable.IsAlive() || !cooldown.IsFull()) return false;
        if (!checkTarget) return true;
        LoseTargetIfCantAttackIt();
        return attackTarget.HasTarget();
    }

    public virtual void OnSpawned() { }

    public void OnPooled() => cooldown.Reset();

    protected virtual TargetableBehaviour? FindTarget() => targetSearcher.FindTarget(searcherParams, GetRange(), GetRangeCenter());

    protected virtual void OnAnimationCompleted(Clip clip) { }

    protected virtual void OnFrameEvent(Clip clip) { }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        damageModifier = Get<DamageModifierBehaviour>();
        findTargetCooldown.Randomize(); // so that units that arrive together don't attack in sync
        cooldown.Randomize();
        targetSearcher.Init();
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
        if (animator == null) animator = GetInChildren<SpriteAnimator>();
    }

    protected override void OnEnable()
    {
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

    private void LoseTargetIfCantAttackIt()
    {
        if (attackTarget.HasTarget() && !CanAttackTarget(attackTarget.GetTarget())) attackTarget.LoseTarget();
    }
}
