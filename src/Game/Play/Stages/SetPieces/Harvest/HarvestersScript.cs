using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Enemies;

namespace Quellmarch.Stages;

/// <summary>Harvesters who wait at their hut until someone comes near. Then they carry their loads home along a road.</summary>
public sealed class HarvestersScript : Component
{
    private const float BetweenTwo = 1.3f; // seconds, because they walk in single file
    private const int Lanes = 3; // the middle of the road and one lane on each side

    public List<SceneObject> harvesters = [];

    /// <summary>The index of the road, which ends behind the door of their house.</summary>
    public int path;

    /// <summary>How close someone has to come before they notice.</summary>
    public float range = 150;

    private readonly Accumulator lookAround = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private readonly List<TargetableBehaviour> visitors = [];
    private readonly List<HealthBehaviour> outside = []; // the harvesters that aren't home yet

    /// <summary>Raised once, when they set out.</summary>
    public Event<HarvestersScript> EventSetOut { get; } = new();

    public Event<HarvestersScript, HealthBehaviour> EventFallen { get; } = new();

    /// <summary>Raised when no harvester is outside anymore, even if none of them got home.</summary>
    public Event<HarvestersScript> EventAllHome { get; } = new();

    public bool HaveSetOut { get; private set; }

    public int Fallen { get; private set; }

    public bool AreAllHome => outside.Count == 0;

    public IReadOnlyList<HealthBehaviour> Outside => outside;

    public void SetOut()
    {
        if (HaveSetOut) return;
        HaveSetOut = true;
        for (var i = 0; i < outside.Count; i++) Work.Call(this, i * BetweenTwo, Send, (outside[i], i % Lanes));
        EventSetOut.Raise(this);
    }

    public bool IsSomebodyNear(Transform place, float range) =>
        outside.Exists(harvester => Utils.IsInRange(harvester.Transform.Position.ToVector2(), place.Position.ToVector2(), range));

    protected override void OnStart()
    {
        foreach (var harvester in harvesters)
        {
            if (harvester == null || harvester.Get<HealthBehaviour>() is not { } health) continue;
            outside.Add(health);
            health.EventDeath.Add(OnDeath);
            health.EventDestroyed.Add(OnGone);
        }
    }

    protected override void OnPhysicsStep()
    {
        if (!HaveSetOut && lookAround.IsDue(Time.Delta)) LookAround();
        for (var i = outside.Count - 1; i >= 0; i--)
            if (outside[i].Get<GaarHarvesterScript>() is { } harvester && harvester.IsCompleted()) Forget(outside[i]);
    }

    protected override void OnDestroy()
    {
        foreach (var harvester in outside) Leave(harvester);
    }

    private void LookAround()
    {
        visitors.Clear();
        Utils.CollectTargetsInArea(Players.PLAYER_0, new TargetsFilter
        {
            areaCenter = Transform.Position.ToVector2(), range = range, targets = visitors,
            movementSpaceType = MovementSpaceType.All, targetType = TargetType.Unit
        });
        if (visitors.Exists(static visitor => visitor.Get<ArmyUnitScript>() != null)) SetOut();
    }

    private void Send((HealthBehaviour Harvester, int Lane) order)
    {
        if (order.Harvester == null || !order.Harvester.IsAlive()) return;
        if (UniqueGameObjects.GetWorld() is not { } world || world.GetPath(path) is not { } road) return;
        order.Harvester.Get<FollowPathBehaviour>()!.SetNavigator(new SubpathNavigator(road.GetSubpath(order.Lane % road.SubpathCount), path));
    }

    private void OnDeath(HealthBehaviour harvester)
    {
        Fallen++;
        EventFallen.Raise(this, harvester);
        Forget(harvester);
    }

    private void OnGone(HealthBehaviour harvester)
    {
        if (UniqueGameObjects.GetWorld() != null) Forget(harvester); // not when the whole scene is ending
    }

    private void Forget(HealthBehaviour harvester)
    {
        if (!outside.Remove(harvester)) return;
        Leave(harvester);
        if (AreAllHome) EventAllHome.Raise(this);
    }

    private void Leave(HealthBehaviour harvester)
    {
        harvester.EventDeath.Remove(OnDeath);
        harvester.EventDestroyed.Remove(OnGone);
    }
}
