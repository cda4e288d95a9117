using Quellmarch.Battlefield;

namespace Quellmarch.Units;

/// <summary>The target of an ability. If the target is gone when the ability strikes, its last position is still known.</summary>
internal sealed class AbilityAim
{
    private readonly ClosestTargetSearcher searcher = new();

    public TargetSearcherParams Search { get; } = new();

    public AttackTarget Target { get; } = new();

    public void Init(TargetableBehaviour unit)
    {
        searcher.Init();
        (Search.source, Search.transform) = (unit, unit.Transform);
    }

    /// <summary>Returns false if the unit can't attack or there is no target.</summary>
    public bool Find(Range range)
    {
        Target.LoseTarget();
        var unit = Search.source!;
        if (unit.CanAttack) Target.SetTarget(searcher.FindTarget(Search, range, unit.GetPosition()));
        return Target.HasTarget();
    }
}
