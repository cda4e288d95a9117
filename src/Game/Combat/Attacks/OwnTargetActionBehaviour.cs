using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>Attacks somebody whom it finds by itself, at a pace of its own, with a clip whose event is the blow.</summary>
public abstract class OwnTargetActionBehaviour : ActionBehaviour, Poolable
{
    /// <summary>Between two attacks.</summary>
    public readonly Accumulator cooldown = new();

    /// <summary>Its own object's or a child's, if content names none.</summary>
    public SpriteAnimator? animator;

    protected readonly AttackTarget attackTarget = new();
    protected readonly TargetSearcher targetSearcher = new ClosestTargetSearcher();
    protected readonly TargetSearcherParams searcherParams = new();
    protected TargetableBehaviour targetable = null!;
    protected DamageModifierBehaviour? damageModifier;

    private readonly Accumulator findTargetCooldown = new() { total = 1 };
    private readonly Action<SpriteAnimator, Clip> onCompleted; // made once, as the next: units come and go all the time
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
            SetTarget(targetable.CanAttack ? targetSearcher.FindTarget(searcherParams, GetRange(), GetRangeCenter()) : null);
            findTargetCooldown.Reset();
        }
        attackTarget.Update();
        DropLostTarget();
    }

    public virtual bool CheckRunConditions(bool checkTarget)
    {
        if (!targetable.IsAlive() || !cooldown.IsFull()) return false;
        if (!checkTarget) return true;
        DropLostTarget();
        return attackTarget.HasTarget();
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => cooldown.Reset();

    protected abstract void OnAnimationCompleted(Clip clip);

    protected abstract void OnFrameEvent(Clip clip);

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        damageModifier = Get<DamageModifierBehaviour>();
        findTargetCooldown.Randomize(); // those who came together don't strike as one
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

    private void DropLostTarget()
    {
        if (attackTarget.HasTarget() && !CanAttackTarget(attackTarget.GetTarget())) attackTarget.LoseTarget();
    }
}
