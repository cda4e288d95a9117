using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Enemies;

/// <summary>Counts the harvesters that reach its yard, and takes in those that come to its door.</summary>
public sealed class GaarHarvesterHouseStructure : Component
{
    /// <summary>The owner of the harvesters.</summary>
    [NameOf("player")] public string playerName = "";

    /// <summary>The radius around both places.</summary>
    public float findTargetRange = 50;
    public readonly Accumulator findTargetCooldown = new() { total = 2 * Utils.RATE_FIND_TARGETS_TIME };

    public Transform destinationPoint = null!;
    public Transform objectivePoint = null!;

    /// <summary>The stage reads the number of harvesters here.</summary>
    public ContainerValueEngine counter = new();
    public int currentCount;

    private readonly List<TargetableBehaviour> tempTargets = [];
    private readonly List<GaarHarvesterScript> harvesters = [];

    public Vector2 GetDestinationPoint() => destinationPoint.Position.ToVector2();

    public Vector2 GetObjectivePoint() => objectivePoint.Position.ToVector2();

    protected override void OnStart() => counter.SetFloat(currentCount);

    protected override void OnPhysicsStep()
    {
        if (!findTargetCooldown.IsDue(Time.Delta)) return;
        CountArrived();
        TakeIn();
    }

    private void CountArrived()
    {
        FindHarvesters(GetObjectivePoint());
        foreach (var harvester in harvesters)
        {
            if (harvester.IsCompleted()) continue;
            harvester.MarkAsCompleted();
            counter.SetFloat(++currentCount);
        }
    }

    private void TakeIn()
    {
        FindHarvesters(GetDestinationPoint());
        foreach (var harvester in harvesters) harvester.EnterHouse();
    }

    private void FindHarvesters(Vector2 place)
    {
        tempTargets.Clear();
        harvesters.Clear();
        Utils.CollectTargetsInArea(playerName, new TargetsFilter
        {
            areaCenter = place, range = findTargetRange, targets = tempTargets, movementSpaceType = MovementSpaceType.All, targetType = TargetType.All
        });
        foreach (var target in tempTargets)
            if (target.IsAlive() && target.Get<GaarHarvesterScript>() is { } harvester) harvesters.Add(harvester);
    }
}
