using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Between fights, the shocker looks for wrecks from below the ground, and charges them.</summary>
public sealed partial class PeripheralShockerChargeDeadBodiesActionBehaviour : ActionBehaviour, Poolable
{
    [Setting("chargeDeadBodies?.findTargetRange?")] public float findTargetRange = 300;
    [Setting("chargeDeadBodies?.minDistanceToTarget?")] public float minDistanceToTarget = 20;
    public readonly Accumulator findTargetCooldown = new() { total = 2 * Utils.RATE_FIND_TARGETS_TIME };

    /// <summary>The time between two wrecks.</summary>
    [Setting("chargeDeadBodies?.cooldown?")] public readonly Accumulator cooldown = new() { total = 1 };

    /// <summary>How long it takes to charge a wreck.</summary>
    [Setting("chargeDeadBodies?.chargingCooldown?")] public readonly Accumulator chargingCooldown = new() { total = 0.1f };

    private PeripheralsDeadBodiesManager? deadBodiesManager;
    private NavMovementBehaviour movement = null!;
    private PoolableStructReference<PeripheralDeadBodyScript> target; // the reserved wreck

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    public override void RunPassive()
    {
        if (!movement.CanMove)
        {
            if (!isActive) ReleaseTarget(); // the unit may stay above the ground for a long time
            return;
        }
        cooldown.Increase(Time.Delta);
        if (!cooldown.IsFull() || isActive || deadBodiesManager == null) return;
        if (!findTargetCooldown.IsDue(Time.Delta)) return;
        ReleaseTarget();
        var body = deadBodiesManager.FindClosestDeadBodyInRange(Transform.Position.ToVector2(), findTargetRange, true);
        if (body == null) return;
        body.MarkTargeted();
        target.Reference = body;
    }

    public override bool Run()
    {
        if (!cooldown.IsFull()) return false;
        var body = target.Reference;
        if (body == null || !movement.CanMove)
        {
            if (isActive) StopRunning();
            return false;
        }
        var place = body.Transform.Position.ToVector2();
        if (!isActive)
        {
            isActive = true;
            movement.SetDestination(place);
        }
        if (Utils.IsInRange(Transform.Position.ToVector2(), place, minDistanceToTarget)) return Charge(body);
        chargingCooldown.Reset();
        if (!movement.Move()) movement.SetDestination(place);
        return isActive;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Deplete();
        chargingCooldown.Deplete();
        if (target.Reference != null) movement.StandStill();
        ReleaseTarget();
    }

    public void OnPooled()
    {
        cooldown.Fill();
        findTargetCooldown.Fill();
        chargingCooldown.Deplete();
    }

    protected override void OnCreate()
    {
        movement = Get<NavMovementBehaviour>()!;
        var world = UniqueGameObjects.GetWorld();
        if (world != null) deadBodiesManager = world.Get<PeripheralsDeadBodiesManager>();
    }

    /// <summary>A unit that leaves the battle must not keep a wreck reserved.</summary>
    protected override void OnDisable() => ReleaseTarget();

    private bool Charge(PeripheralDeadBodyScript body)
    {
        movement.Stop();
        chargingCooldown.Increase(Time.Delta);
        if (!chargingCooldown.IsFull()) return true;
        body.Charge();
        StopRunning();
        return false;
    }

    private void ReleaseTarget()
    {
        var body = target.Reference;
        if (body != null) body.ReleaseTarget();
        target.Reference = null;
    }
}
