using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Launches small drones that circle the mecha and are destroyed with it.</summary>
[Setting("drone?.enabled", false, Into = "abilityEnabled")]
[Setting("drone?.cooldown", Into = "cooldown")]
public sealed partial class MechaBrawlerDroneBehaviour : PhasedAbility, SpaceReacher, IConfigurationReceiver
{
    [Carries(typeof(MechaBrawlerDroneSpawnBehaviour))] public Template droneTemplate = null!;
    public Sprite sprite = null!;

    // Relative to a mecha that faces right: sideways, depth, height.
    public Vector3 droneSpawnStartOffset;
    public Vector3 droneSpawnFinalOffset;

    private readonly LaunchedDrones activeDrones = new();
    [Setting("drone?.duration")] private float droneDuration = 5;
    [Setting("drone?.maxDronCount?")] private int maxDronCount = 12;
    [Setting("drone?.patrolRange")] private float patrolRange = 80;

    public MovementSpaceType TargetSpace => abilityEnabled ? MovementSpaceType.All : MovementSpaceType.None;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition() => activeDrones.Count + 1 <= maxDronCount;

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Reset();
    }

    public void DestroyAllDrones() => activeDrones.DestroyAll();

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.HasValue("drone")) cooldown.Deplete();
    }

    /// <summary>Launches one drone each time, if the limit isn't reached.</summary>
    protected override void AfterMiddle()
    {
        if (AbilityCondition()) abilityAnimation.PlayMiddle(this);
        else abilityAnimation.PlayEnd(this);
    }

    protected override void TakeEffect() => LaunchDrone();

    private void LaunchDrone()
    {
        if (squad != null) squad.PlayUpgradeTwoSound();
        var drone = PoolManager.Spawn(droneTemplate);
        if (drone == null) return;
        var body = drone.GetInChildren<Sprite>();
        if (body != null) body.FlipX = sprite.FlipX;
        activeDrones.Add(drone, droneDuration, Object, patrolRange);
        drone.Get<MechaBrawlerDroneSpawnBehaviour>()!.ConfigureMovement(GetPlace(droneSpawnStartOffset), GetPlace(droneSpawnFinalOffset));
    }

    private Vector3 GetPlace(Vector3 offset)
    {
        if (sprite.FlipX) offset.X = -offset.X;
        return targetable!.GetPosition().ToVector3() + offset;
    }
}
