using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Keeps a list of all targets in range, for abilities, towers and powers. Targets that disappear are removed automatically.</summary>
public sealed class CustomAttack : TargetsLookout
{
    private readonly List<TargetableBehaviour> targets = new(20);
    private readonly PoolableReferenceList<TargetableBehaviour> poolableTargets = new();

    /// <summary>Valid until the next call.</summary>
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

    public override void ForceCollect()
    {
        targets.Clear();
        targetSearcher.CollectValidTargets(searcherParameters, range, transform.Position.ToVector2(), targets);
        poolableTargets.Clear();
        poolableTargets.Add(targets);
        targets.Clear();
    }
}
