using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>
/// One chain of jumps from target to target. Each jump depends on chance, and needs a new target nearby. To start a chain after the
/// first hit, take a controller from the pool and call Init. It returns to the pool by itself.
/// </summary>
public class RicochetAttackController : Component, Poolable
{
    /// <summary>In percent, for the first jump, the second, the third, and all later ones.</summary>
    public readonly float[] jumpChances = new float[4];

    /// <summary>Its maximum is the maximum distance of a jump.</summary>
    public readonly Range range = new();

    public readonly TargetSearcherParams searcherParams = new();

    /// <summary>Jumps along the ground.</summary>
    public bool targetGround;

    protected readonly List<TargetableBehaviour> targetsHit = [];
    protected readonly ClosestTargetSearcher targetSearcher = new();
    protected readonly AttackTarget attackTarget = new();
    protected TargetableBehaviour? lastTarget;
    protected int currentJumps;

    /// <summary>Whether the next jump has been decided and is waiting for the current projectile to arrive.</summary>
    protected bool isWaitingToJump;

    private readonly List<TargetableBehaviour> targetList = [];

    /// <summary>The players that it can hit.</summary>
    [NotAuthored] public List<string> targetPlayers = [Players.PLAYER_1];

    public Event<RicochetAttackController> EventRicochetCompleted { get; } = new();

    public List<TargetableBehaviour> TargetsHit => targetsHit;

    public AttackTarget AttackTarget => attackTarget;

    void Poolable.OnSpawned() => OnSpawned();

    void Poolable.OnPooled() => OnPooled();

    /// <summary>Starts a chain at the target that was hit.</summary>
    public virtual void Init(AttackTarget attackTarget, TargetableBehaviour? heroTargetable,
        Configuration? configuration, TargetSearcherParams searcherParams) =>
        this.searcherParams.Configure(searcherParams);

    protected virtual void OnSpawned() { }

    protected virtual void OnPooled()
    {
        currentJumps = 0;
        lastTarget = null;
        targetList.Clear();
        targetsHit.Clear();
        isWaitingToJump = false;
        EventRicochetCompleted.Clear();
    }

    /// <summary>The first target has already been hit, so it is only added to the list.</summary>
    protected virtual void DoInitialDamage()
    {
        if (lastTarget != null) targetsHit.Add(lastTarget);
    }

    protected virtual void EndRicochet()
    {
        isWaitingToJump = false;
        EventRicochetCompleted.Raise(this);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>Jumps from the origin to the target.</summary>
    protected virtual void CreateRicochet(AttackTarget attackTarget, Vector3 origin) { }

    /// <summary>Returns true if the chain ends by chance.</summary>
    protected bool CheckEndRicochet()
    {
        if (jumpChances[currentJumps] >= Rng.Range(1, 101)) return false;
        EndRicochet();
        return true;
    }

    protected void FindNextTarget()
    {
        targetList.Clear();
        targetSearcher.CollectValidTargets(searcherParams, range, attackTarget.GetTargetPosition().ToVector2(), targetList);
        for (var i = targetList.Count - 1; i >= 0; i--)
            if (targetsHit.Contains(targetList[i])) targetList.RemoveAt(i);
    }

    protected void PrepareNextAttack()
    {
        isWaitingToJump = false;
        if (targetList.Count == 0)
        {
            EndRicochet();
            return;
        }
        var next = targetList.DFRandomItem();
        attackTarget.Update();
        var origin = GetPlace(attackTarget);
        attackTarget.SetTarget(next);
        CreateRicochet(attackTarget, origin);

        if (currentJumps >= jumpChances.Length) currentJumps = jumpChances.Length - 1;
        if (CheckEndRicochet()) return;
        FindNextTarget();
        isWaitingToJump = true;
    }

    protected Vector3 GetPlace(AttackTarget target) => targetGround ? target.GetGroundTargetPosition() : target.GetTargetPosition();
}
