using Quellmarch.Battlefield;
using Quellmarch.Foundation;

namespace Quellmarch.Units;

/// <summary>Whom an ability is meant for. Should he be gone when it strikes, the place where he was last is still known.</summary>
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

    /// <summary>False if the unit may not attack, or nobody is there.</summary>
    public bool Find(Range range)
    {
        Target.LoseTarget();
        var unit = Search.source!;
        if (unit.CanAttack) Target.SetTarget(searcher.FindTarget(Search, range, unit.GetPosition()));
        return Target.HasTarget();
    }
}
