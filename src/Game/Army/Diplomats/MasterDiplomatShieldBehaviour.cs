using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Diplomats shield soldiers first, and each other last.</summary>
public class MasterDiplomatShieldBehaviour : UnitShieldBehaviour, IConfigurationReceiver
{
    protected override TargetMark ShieldingMark { get; } = new(ModifierIdentifiers.MasterDiplomatTargetModifier, 1);

    protected override string ShieldIdentifier => ModifierIdentifiers.MasterDiplomatShieldModifier;

    protected override string PauseIdentifier => ModifierIdentifiers.MasterDiplomatShieldAfterCooldownModifier;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("shieldPower");
        (range.minRange, range.maxRange) = (0, block.GetFloat("range"));
        cooldown.total = block.GetFloat("cooldown");
        cooldown.Deplete();
        shieldConfiguration.shieldDuration = block.GetFloat("shieldDuration");
        shieldConfiguration.shieldHitpoints = block.GetFloat("shieldHealth");
        shieldConfiguration.invulnerableTime = block.GetFloat("shieldInvulnerableTime");
        afterShieldTimeDuration = block.GetFloat("afterShieldTimeDuration");
        SetEnabled(block.GetBool("specialEnabled", abilityEnabled));
        maxUnitsAffected = block.GetInt("maxUnits");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.ignoreSelf = true;
        searcherParams.sorter = MasterDiplomatShieldTargetComparer.Instance;
    }
}

/// <summary>Puts diplomats last. Who has no squad may stand anywhere.</summary>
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
        unit.CachedUnitScript is var script && script != null ? script.Squad : null;

    private static bool IsDiplomat(SquadBehaviour squad) => squad.internalSquadType == SquadType.MASTER_DIPLOMAT;
}
