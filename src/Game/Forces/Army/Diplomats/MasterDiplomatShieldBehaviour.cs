using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Diplomats shield soldiers first and other diplomats last.</summary>
public sealed class MasterDiplomatShieldBehaviour : UnitShieldBehaviour
{
    protected override TargetMark ShieldingMark { get; } = new(ModifierIdentifiers.MasterDiplomatTargetModifier, 1);

    protected override string ShieldIdentifier => ModifierIdentifiers.MasterDiplomatShieldModifier;

    protected override string PauseIdentifier => ModifierIdentifiers.MasterDiplomatShieldAfterCooldownModifier;

    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.ignoreSelf = true;
        searcherParams.sorter = MasterDiplomatShieldTargetComparer.Instance;
    }
}

/// <summary>Puts diplomats last. The order of units without a squad doesn't matter.</summary>
public sealed class MasterDiplomatShieldTargetComparer : TargetSearcherComparer
{
    public static readonly MasterDiplomatShieldTargetComparer Instance = new();

    private MasterDiplomatShieldTargetComparer() { }

    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y)
    {
        var (first, second) = (SquadOf(x!), SquadOf(y!));
        return first == null || second == null ? 0 : IsDiplomat(first).CompareTo(IsDiplomat(second));
    }

    private static SquadBehaviour? SquadOf(TargetableBehaviour unit) =>
        unit.CachedUnitScript is { Exists: true } script ? script.Squad : null;

    private static bool IsDiplomat(SquadBehaviour squad) => squad.internalSquadType == SquadType.MASTER_DIPLOMAT;
}
