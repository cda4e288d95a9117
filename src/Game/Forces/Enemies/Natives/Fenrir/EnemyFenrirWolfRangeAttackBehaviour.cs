using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>The bite of a wolf. A pack attacks the unit that its alpha bites. Without the alpha, each wolf chooses its own target.</summary>
public sealed class EnemyFenrirWolfRangeAttackBehaviour : RangeAttackBehaviour
{
    private const float MarkSeconds = 1;

    private static readonly TargetMark
        alphasPrey = new(ModifierIdentifiers.FenrirAlphaTargetModifier, MarkSeconds),
        taken = new(ModifierIdentifiers.FenrirDistributeTargetModifier, MarkSeconds);

    private static readonly BetterTargetFunction
        preferAlphasPrey = TargetSearcherUtils.GetCentralizeTarget(ModifierIdentifiers.FenrirAlphaTargetModifier),
        preferOthers = TargetSearcherUtils.GetDistributeTarget(ModifierIdentifiers.FenrirDistributeTargetModifier);

    /// <summary>True for the alpha.</summary>
    public bool isLeader;

    private bool hasLeader;

    /// <summary>True if it belongs to an alpha's pack.</summary>
    public bool HasLeader
    {
        get => hasLeader;
        set
        {
            hasLeader = value;
            targetSearcher.IsBetterTargetThanPreviousFn = value ? preferAlphasPrey : preferOthers;
        }
    }

    public override TargetableBehaviour? FindBestTarget(Range range, Vector2 rangeCenter)
    {
        var target = base.FindBestTarget(range, rangeCenter);
        if (isLeader) alphasPrey.Put(target);
        else if (!hasLeader) taken.Put(target);
        return target;
    }

    public override void OnPooled()
    {
        base.OnPooled();
        hasLeader = false;
        targetSearcher.IsBetterTargetThanPreviousFn = null;
    }
}
