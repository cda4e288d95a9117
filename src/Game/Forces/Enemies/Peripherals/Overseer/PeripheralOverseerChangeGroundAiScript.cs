using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Takes off when no one is near enough to hit, and lands on units that come below him.</summary>
public sealed class PeripheralOverseerChangeGroundAiScript : Component, Poolable, IConfigurationReceiver
{
    public FlyActionScript flyAction = null!;

    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new() { targetType = TargetType.All, checkStraightNavPath = true };
    private readonly Range toAirRange = new(), toGroundRange = new();
    private readonly Accumulator checkCooldown = new() { total = 5 }, targetSearcherCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private bool isAble;

    public void OnPooled()
    {
        checkCooldown.Reset();
        targetSearcherCooldown.Reset();
    }

    public void OnConfiguration(Configuration configuration)
    {
        isAble = false;
        if (configuration.GetConfiguration("change_ground", null) is not { } block) return;
        checkCooldown.total = block.GetFloat("cooldown");
        ConfigurationUtils.ConfigureSearcherParams(searcherParams, block);
        ConfigurationUtils.ConfigureRange(block.GetConfiguration("rangeToAir"), toAirRange);
        ConfigurationUtils.ConfigureRange(block.GetConfiguration("rangeToGround"), toGroundRange);
        isAble = true;
    }

    protected override void OnCreate()
    {
        searcherParams.source = Get<TargetableBehaviour>();
        searcherParams.transform = Transform;
        targetSearcher.Init();
    }

    protected override void OnPhysicsStep()
    {
        if (!isAble) return;
        checkCooldown.Increase(Time.Delta);
        targetSearcherCooldown.Increase(Time.Delta);
        if (flyAction.readyToChange || flyAction.isActive || !checkCooldown.IsFull() || !targetSearcherCooldown.IsFull()) return;
        targetSearcherCooldown.Reset();
        if (flyAction.IsOnGround == IsSomebodyWithin(flyAction.IsOnGround ? toAirRange : toGroundRange)) return;
        checkCooldown.Reset();
        flyAction.readyToChange = true;
    }

    private bool IsSomebodyWithin(Range range) => targetSearcher.FindTarget(searcherParams, range, Transform.Position.ToVector2()) != null;
}
