using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Releases drones that fight around the point where they were released.</summary>
[Setting("drone?.enabled", false, Into = "abilityEnabled")]
[Setting("drone?.range", Into = "range.maxRange")]
[Setting("drone?.cooldown", Into = "cooldown")]
public sealed partial class MechaShellstormDroneBehaviour : GenericAnimatedAbilityBehaviour
{
    private const float PatrolRange = 80;

    public Template droneTemplate = null!;
    public Sprite sprite = null!;

    /// <summary>The hatch from which the drones come.</summary>
    public SceneObject? door;

    /// <summary>Relative to a mecha that faces right; drones appear there.</summary>
    public Vector3 droneOffset;

    private readonly AbilityAim aim = new();
    private readonly LaunchedDrones activeDrones = new();
    [Setting("drone?.duration")] private float droneDuration;
    [Setting("drone?.dronesPerSpawn?")] private int dronesPerSpawn = 1;
    [Setting("drone?.maxDronCount?")] private int maxDronCount = 12;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition() => activeDrones.Count + dronesPerSpawn <= maxDronCount && aim.Find(range);

    public override void PlayAbilityAnimation()
    {
        base.PlayAbilityAnimation();
        MechaParts.Show(door, sprite);
    }

    public override IEnumerator<Wait> OnAbilityAnimationEvent()
    {
        yield return Wait.Frame;
        for (var i = 0; i < dronesPerSpawn; i++) ReleaseDrone();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Reset();
        MechaParts.Hide(door);
    }

    public override void OnPooled()
    {
        base.OnPooled();
        sprite.FlipX = false;
        activeDrones.Forget();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        aim.Init(targetable!);
    }

    private void ReleaseDrone()
    {
        var drone = MechaParts.Release(droneTemplate, targetable!, droneOffset.ToVector2(), sprite);
        if (drone == null) return;
        drone.GetInChildren<Sprite>()!.FlipX = sprite.FlipX;
        activeDrones.Add(drone, droneDuration, drone, PatrolRange);
    }
}
