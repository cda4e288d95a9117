using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The more slavebots are close together, the more shots each of them fires in a burst.</summary>
public sealed class EnemyPeripheralSlavebotProximityBuffScript : ActionBehaviour, IConfigurationReceiver
{
    public PeripheralSlavebotRangeAttackBehaviour rangeAttackPeripheral = null!;

    private readonly Accumulator findSlavebotsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private readonly List<TargetableBehaviour> proximityRobots = [];
    private readonly Range range = new();

    /// <summary>The numbers of other slavebots nearby, and the shots in a burst for each number.</summary>
    private readonly float[] robotCants = new float[5], laserCants = new float[5];
    private TargetableBehaviour myTargetable = null!;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    /// <summary>This never keeps the unit busy.</summary>
    public override bool Run() => false;

    /// <summary>The number only matters for the next burst, so it is updated while the unit has to reload.</summary>
    public override void RunPassive()
    {
        findSlavebotsCooldown.Increase(Time.Delta);
        if (!findSlavebotsCooldown.IsFull() || range.maxRange <= 0 || !rangeAttackPeripheral.ShouldReload()) return;
        findSlavebotsCooldown.Reset();
        var others = CountSlavebots();
        rangeAttackPeripheral.shots = (int)(others < robotCants.Length ? laserCants[others] : laserCants[^1]);
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("proximityBuff", null) is not { } block) return;
        range.maxRange = 0;
        block.GetFloatArray("lasersCant", laserCants);
        block.GetFloatArray("robotsCant", robotCants);
        range.maxRange = block.GetFloat("range");
    }

    protected override void OnCreate() => myTargetable = Get<TargetableBehaviour>()!;

    private int CountSlavebots()
    {
        proximityRobots.Clear();
        Utils.CollectTargetsInArea(PlayersManager.GetAlliancePlayers(myTargetable.player, PlayerAllianceType.Ally), new TargetsFilter
        {
            areaCenter = myTargetable.GetPosition(), range = range.maxRange, targets = proximityRobots,
            movementSpaceType = MovementSpaceType.Ground, targetType = TargetType.Unit,
        });
        var count = 0;
        foreach (var robot in proximityRobots)
            if (robot != myTargetable && robot.CachedUnitScript is PeripheralUnitScript { peripheralType: PeripheralType.SLAVEBOT }) count++;
        proximityRobots.Clear();
        return count;
    }
}
