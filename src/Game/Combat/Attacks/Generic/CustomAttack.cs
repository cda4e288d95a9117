using Quellmarch.Battlefield;
using Quellmarch.Battlefield.Targeting;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat.Attacks;

/// <summary>Keeps a list of everybody in range, for abilities, towers and powers. Those who go leave it by themselves.</summary>
public class CustomAttack
{
    public readonly TargetSearcherParams searcherParameters = new();
    public readonly Range range = new();

    private readonly List<TargetableBehaviour> targets = new(20);
    private readonly PoolableReferenceList<TargetableBehaviour> poolableTargets = new();
    private readonly Accumulator recalculateTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private TargetSearcher targetSearcher = null!;
    private Transform transform = null!;

    /// <summary>Good until the next call.</summary>
    public List<TargetableBehaviour> Targets
    {
        get
        {
            targets.Clear();
            poolableTargets.Get(targets);
            return targets;
        }
    }

    public int TargetsCount
    {
        get
        {
            var count = 0;
            for (var i = 0; i < poolableTargets.Count; i++)
                if (poolableTargets.Get(i) != null) count++;
            return count;
        }
    }

    public void Init(TargetSearcher targetSearcher, Transform transform)
    {
        this.targetSearcher = targetSearcher;
        this.transform = transform;
        targetSearcher.Init();
    }

    /// <summary>True when the list was made anew.</summary>
    public bool Update(float dt)
    {
        recalculateTargetsCooldown.Increase(dt);
        if (!recalculateTargetsCooldown.IsFull()) return false;
        ForceCollect();
        recalculateTargetsCooldown.Reset();
        return true;
    }

    public void ForceCollect()
    {
        targets.Clear();
        targetSearcher.CollectValidTargets(searcherParameters, range, transform.Position.ToVector2(), targets);
        poolableTargets.Clear();
        poolableTargets.Add(targets);
        targets.Clear();
    }

    public bool ValidateTarget(TargetableBehaviour? target) =>
        targetSearcher.ValidateTarget(searcherParameters, range, transform.Position.ToVector2(), target);
}
