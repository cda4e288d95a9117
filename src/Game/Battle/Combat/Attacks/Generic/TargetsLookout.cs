using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Searches for targets at regular intervals, for abilities, towers and powers.</summary>
public abstract class TargetsLookout
{
    public readonly TargetSearcherParams searcherParameters = new();
    public readonly Range range = new();

    private readonly Accumulator recalculateTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };

    protected TargetSearcher targetSearcher = null!;
    protected Transform transform = null!;

    public void Init(TargetSearcher targetSearcher, Transform transform)
    {
        this.targetSearcher = targetSearcher;
        this.transform = transform;
        targetSearcher.Init();
    }

    /// <summary>Returns true after a new search.</summary>
    public bool Update(float dt)
    {
        recalculateTargetsCooldown.Increase(dt);
        if (!recalculateTargetsCooldown.IsFull()) return false;
        ForceCollect();
        recalculateTargetsCooldown.Reset();
        return true;
    }

    public abstract void ForceCollect();

    public bool ValidateTarget(TargetableBehaviour? target) =>
        targetSearcher.ValidateTarget(searcherParameters, range, transform.Position.ToVector2(), target);
}
