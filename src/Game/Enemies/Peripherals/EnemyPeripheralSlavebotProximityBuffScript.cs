using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The more slavebots stand together, the more shots each of them fires in a burst.</summary>
public class EnemyPeripheralSlavebotProximityBuffScript : ActionBehaviour, IConfigurationReceiver
{
    public PeripheralSlavebotRangeAttackBehaviour rangeAttackPeripheral = null!;

    private readonly Accumulator findSlavebotsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new()
    {
        checkInsideVision = false, ignoreBarriers = true, ignoreCanBeTarget = true, targetType = TargetType.Unit, targetAllianceType = PlayerAllianceType.Ally,
    };
    private readonly List<TargetableBehaviour> proximityRobots = [];
    private readonly Range range = new();

    /// <summary>How many others stand near, and the shots of a burst with so many.</summary>
    private readonly float[] robotCants = new float[5], laserCants = new float[5];
    private TargetableBehaviour myTargetable = null!; // from its creation on

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    /// <summary>It never takes the unit's time.</summary>
    public override bool Run() => false;

    public override void RunPassive()
    {
        if (range.maxRange <= 0) return;
        findSlavebotsCooldown.Increase(Time.Delta);
        if (!findSlavebotsCooldown.IsFull()) return;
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

    protected override void OnCreate()
    {
        myTargetable = Get<TargetableBehaviour>()!;
        (searcherParams.source, searcherParams.transform) = (myTargetable, Transform);
        targetSearcher.Init();
    }

    private int CountSlavebots()
    {
        proximityRobots.Clear();
        targetSearcher.CollectValidTargets(searcherParams, range, myTargetable.GetPosition(), proximityRobots);
        var count = 0;
        foreach (var robot in proximityRobots)
            if (robot.Get<EnemyPeripheralSlavebotProximityBuffScript>() != null) count++;
        proximityRobots.Clear();
        return count;
    }
}
